/** Builds an object whose values equal their keys. */
export type NameMirror<Name extends string> = { readonly [N in Name]: N };

export function nameMirror<const Name extends string>(...names: Name[]): NameMirror<Name> {
  return Object.fromEntries(names.map(name => [name, name])) as NameMirror<Name>;
}
