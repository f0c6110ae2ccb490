// Reads an Expo module's definition: `ModuleDefinition { Name("ExpoAudio") … }`, in Kotlin or Swift.
import { endOfBracket, readParameter, splitList } from './source';
import type { ObjectDefinition, Parameter, ViewDefinition } from './types';

/**
 * What one level of a definition contains. Classes and views nest as definitions of their own, and
 * `name` is set only if the level has a Name or ViewName that can be read.
 */
export interface DslDefinition extends ViewDefinition {
  name?: string;
  classes: Record<string, DslDefinition>;
  views: Record<string, DslDefinition>;
}

/**
 * The lookbehind skips names that end a longer word or follow a dot, such as `other.Name(`. The
 * match ends with the bracket that opens the arguments or, without arguments, the closure.
 */
const element =
  /(?<![\w.])(StaticAsyncFunction|StaticFunction|AsyncFunction|Function|Property|Constants?|Events|Prop|Class|View|Name|ViewName)\s*(?:<[^()]*?>)?\s*([({])/g;

/**
 * Ends with the brace that opens the closure, which readDsl counts on when it looks for the
 * closing one.
 */
const afterCall = /^\s*(?:\.?\s*(?:Coroutine|SuspendBody)\s*)?(?:<[^{]*>)?\s*\{/;

/**
 * Finds the parameters at the start of a closure: Kotlin's stand before `->`, Swift's before `in`,
 * with brackets (first group) or without (second group).
 */
const closures = {
  kotlin: /^\s*((?:@\w+(?:\([^)]*\))?\s*)?\w+\s*(?::[^{}=;]*?)?(?:,\s*\w+\s*(?::[^{}=;]*?)?)*\s*,?)\s*->/,
  swift:
    /^\s*(?:@\w+\s*)*(?:\[[^\]]*\]\s*)?(?:\(([^{}]*?)\)|(\w+(?:\s*,\s*\w+)*))\s*(?:async\s*)?(?:throws\s*)?(?:->\s*[^{}\n]*?)?\s*\bin\b/,
};

export type Language = keyof typeof closures;

/**
 * Promise parameters are dropped, because the native side receives them while JavaScript passes
 * nothing for them.
 */
function readClosure(body: string, language: Language): Parameter[] {
  const found = body.match(closures[language]);
  return splitList(found?.[1] ?? found?.[2] ?? '')
    .map(readParameter)
    .filter(({ type }) => !/^(EXPromise|Promise)$/.test(type));
}

export const createObject = (): ObjectDefinition => ({ functions: {}, values: [], hasUnnamedValues: false });

const quoted = (text: string) => [...text.matchAll(/"([\w.\-:]+)"/g)].map(([, name]) => name!);

/** `source` is the whole file, whose helpers a view may call; `owner` the class of the object that is defined. */
export function readDsl(body: string, language: Language, source: string, owner?: string): DslDefinition {
  const definition: DslDefinition = { ...createObject(), props: [], events: [], classes: {}, views: {} };
  element.lastIndex = 0;
  let at = 0;
  for (;;) {
    // `element` is shared with the nested calls below, which move its lastIndex, so the position
    // is kept in `at` and set again for each search.
    element.lastIndex = at;
    const found = element.exec(body);
    if (!found) return definition;
    const kind = found[1]!;
    const open = element.lastIndex - 1;
    const hasArguments = found[2] === '(';
    // Without arguments `end` stays at the brace itself, so that afterCall can match it from
    // there.
    const end = hasArguments ? endOfBracket(body, open) : open;
    const given = splitList(hasArguments ? body.slice(open + 1, end - 1) : '');
    const [literal] = quoted(given[0] ?? '');
    const closure = body.slice(end).match(afterCall);
    const closureAt = end + (closure?.[0].length ?? 0);
    const closureEnd = closure ? endOfBracket(body, closureAt - 1) : end;
    // Swift also takes the closure as the last argument.
    const inner = closure
      ? body.slice(closureAt, closureEnd - 1)
      : (given.at(-1)?.match(/^\{(.*)\}$/s)?.[1] ?? '');
    // Continues behind the closure, so elements inside a Class or View go only to the nested call
    // and not also to this level.
    at = closureEnd;

    if (kind === 'Name' || kind === 'ViewName') {
      // The first name wins. If it is given as a reference instead of a literal, the constant is
      // looked up in the file.
      definition.name ??= literal ?? readConstant(source, given[0] ?? '');
    } else if (kind.endsWith('Function') && literal) {
      const isStatic = kind.startsWith('Static');
      // A function given by reference, with a second argument and no closure, has unknown
      // parameters. They stay undefined, and checkExpoCall then accepts whatever is passed.
      const hasClosure = closure || inner || given.length < 2;
      let parameters = hasClosure ? readClosure(inner, language) : undefined;
      // In a class AudioPlayer, `{ player: AudioPlayer, seconds: Double -> … }` leaves only
      // `seconds`, which is what JavaScript passes.
      if (owner && !isStatic && parameters?.[0] && isOwner(parameters[0], owner))
        parameters = parameters.slice(1);
      definition.functions[literal] = { isAsync: kind.includes('Async'), isStatic, parameters };
    } else if (kind === 'Property' || kind === 'Constant') {
      if (literal) definition.values.push(literal);
      else definition.hasUnnamedValues = true;
    } else if (kind === 'Constants') {
      // Both `"a" to 1, "b" to 2` and `"a": 1, "b": 2` give a and b.
      const names = [...(inner || given.join(',')).matchAll(/"(\w+)"\s*(?:to\b|:)/g)].map(
        ([, name]) => name!,
      );
      if (names.length) definition.values.push(...names);
      else definition.hasUnnamedValues = true;
    } else if (kind === 'Events') definition.events.push(...given.flatMap(quoted));
    else if (kind === 'Prop' && literal) definition.props.push(literal);
    else if (kind === 'Class' || kind === 'View') {
      const type = (given.join(',').match(/(\w+)(?:::class|\.self)/) ?? found[0].match(/<(\w+)/))?.[1];
      const content = kind === 'View' ? inner + readHelpers(inner, source) : inner;
      // The type becomes the owner, whose parameter the nested call leaves out. As a key, the
      // part's own name goes first, then the literal, then the type.
      const part = readDsl(content, language, source, type ?? literal);
      definition[kind === 'Class' ? 'classes' : 'views'][part.name ?? literal ?? type!] = part;
    }
  }
}

/** The object itself comes first in what its functions get. */
const isOwner = ({ name, type }: Parameter, owner: string) =>
  !type || /^(self|this)$/.test(name) || [owner, 'T'].includes(type.replace(/<.*/, ''));

/** Reads a constant that the file declares. */
const readConstant = (source: string, reference: string) =>
  source.match(new RegExp(`(?:val|let)\\s+${reference.split('.').at(-1)}\\b[^=\\n]*=\\s*"([^"]+)"`))?.[1];

/** The bodies of generic functions that a Kotlin view calls for what it has in common with others. */
const readHelpers = (body: string, source: string) =>
  [...body.matchAll(/(\w+)\s*<\w+>\(\)/g)]
    .map(([, name]) => {
      // Matches from `fun <` to the brace that opens the body, so the last character of the match
      // is where endOfBracket starts.
      const helper = source.match(new RegExp(`fun\\s*<[^{]*?\\.${name}\\([^{]*\\{`));
      if (!helper) return '';
      const open = helper.index! + helper[0].length - 1;
      return source.slice(open + 1, endOfBracket(source, open) - 1);
    })
    .join('\n');
