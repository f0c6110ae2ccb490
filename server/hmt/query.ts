// Decodes query strings: "status[]=GOING&status[]=MAYBE" is a list, "status[]=" an empty one, and
// "exclude[groupIds][]=5" a list within a record.
import { WrongCall } from '@/server/wrongCall';

interface Decoded {
  [name: string]: string | string[] | Decoded;
}

const form = /^[^[\]]+(\[[^[\]]+\])*(\[\])?$/;

/** Records have no prototype, so that no name from outside can reach one. */
const newRecord = (): Decoded => Object.create(null);

export function decodeQuery(text: string): Decoded {
  const decoded = newRecord();
  for (const [name, value] of new URLSearchParams(text)) {
    if (!form.test(name)) throw new WrongCall(`The query has the malformed name "${name}"`);
    const isList = name.endsWith('[]');
    const path = name.replace(/\[\]$/, '').replaceAll(']', '').split('[');
    const last = path.pop()!;
    const record = path.reduce((outer, key) => {
      const inner = outer[key] ?? newRecord();
      if (typeof inner === 'string' || Array.isArray(inner)) throw ambiguous(name);
      outer[key] = inner;
      return inner;
    }, decoded);
    const known = record[last];
    if (!isList && known === undefined) record[last] = value;
    else if (isList && known === undefined) record[last] = value === '' ? [] : [value];
    else if (isList && Array.isArray(known)) known.push(value);
    else throw ambiguous(name);
  }
  return decoded;
}

const ambiguous = (name: string) => new WrongCall(`The query gives "${name}" twice`);
