// Reads the members that a class offers to JavaScript by annotations: `@JS func execSync(source: String)`.
import { createObject } from './expoDsl';
import { endOfBracket, readParameter, splitList } from './source';
import type { ObjectDefinition } from './types';

/**
 * Captures the options in brackets, the modifiers, the keyword and the member's name, in this
 * order.
 */
const member =
  /@JS\b(?:\(([^)]*)\))?((?:\s|@[\w:]+(?:\([^)]*\))?|\b(?:public|internal|private|open|override|final|static|class|nonisolated|suspend|lazy)\b)*)\b(func|fun|var|val|let)\s+(\w+)/g;

export function readAnnotated(body: string): ObjectDefinition {
  const definition = createObject();
  for (const found of body.matchAll(member)) {
    const [all, options = '', modifiers = '', kind, ownName] = found;
    const name = options.match(/^\s*"(\w+)"/)?.[1] ?? ownName!;
    if (!/^fun/.test(kind!)) {
      definition.values.push(name);
      continue;
    }
    const open = body.indexOf('(', found.index + all.length);
    const end = endOfBracket(body, open);
    const parameters = splitList(body.slice(open + 1, end - 1)).map(readParameter);
    // Kotlin writes `suspend` before the function, Swift `async` after its parameters; `end` lies
    // just behind their closing bracket.
    const isAsync = /\bsuspend\b/.test(modifiers) || /^\s*async\b/.test(body.slice(end));
    const isStatic = /\b(static|class)\b/.test(modifiers);
    definition.functions[name] = { isAsync, isStatic, parameters };
    // `withAsync("other")` offers the same function a second time, under that name and as async,
    // with the same parameters.
    const promising = options.match(/withAsync\(\s*"(\w+)"/)?.[1];
    if (promising) definition.functions[promising] = { isAsync: true, isStatic, parameters };
  }
  return definition;
}
