// Shared state of the content generator: the rows so far, and an index of names.
import type { DateTime } from 'luxon';
import { Addresses, idOf } from './addresses';
import type { Church } from './source';
import { SourceFault } from './sourceFault';
import { type Rows, tableNames, type Value } from './tables';
import { icons } from './words';

export interface MakingOptions {
  now: DateTime;
  version: string;
  origin?: string;
}

type Kind = 'list' | 'item' | 'campus' | 'notification';

export class Making {
  readonly rows = Object.fromEntries(tableNames.map(name => [name, []])) as unknown as Rows;
  readonly addresses: Addresses;
  readonly now: DateTime;
  private readonly named = new Map<string, object>();

  constructor(
    readonly church: Church,
    { now, origin }: MakingOptions,
  ) {
    this.now = now;
    this.addresses = new Addresses(church.keyword, origin);
  }

  /** Ids are derived from names, so a name belongs to one thing. */
  newId(kind: Kind, name: string, thing: object): string {
    const key = `${kind}\n${name}`;
    if ((this.named.get(key) ?? thing) !== thing) throw new SourceFault(name, 'is the name of two entries');
    this.named.set(key, thing);
    return idOf(this.church.keyword, kind, name);
  }

  campusId(name: string, entry: string): string {
    if (!this.named.has(`campus\n${name}`))
      throw new SourceFault(entry, `names the unknown campus "${name}"`);
    return idOf(this.church.keyword, 'campus', name);
  }

  /** The stored form of an entry's pictures, all of which must have been drawn. */
  pictures(entry: string, ...names: string[]): Value {
    const missing = names.find(name => !this.addresses.hasPicture(name));
    if (missing !== undefined) throw new SourceFault(entry, `has the missing picture "${missing}"`);
    return names.length ? JSON.stringify(names.map(name => this.addresses.picture(name))) : null;
  }
}

/** What the app calls a word of the source. */
export function meaning(words: Record<string, string>, word: string, entry: string): string {
  if (Object.hasOwn(words, word)) return words[word]!;
  throw new SourceFault(entry, `has the unknown word "${word}"; there are: ${Object.keys(words).join(', ')}`);
}

export function knownIcon(icon: string | undefined, entry: string): Value {
  if (icon === undefined || (icons as readonly string[]).includes(icon)) return icon ?? null;
  throw new SourceFault(entry, `has the unknown icon "${icon}"`);
}
