/** A table in which each name stands for its own text. */
export type NameMirror<Name extends string> = { readonly [N in Name]: N };

export function nameMirror<const Name extends string>(...names: Name[]): NameMirror<Name> {
  return Object.fromEntries(names.map(name => [name, name])) as NameMirror<Name>;
}
