// Sanitizes a crash report before it is sent: removes secrets and data that debugging doesn't need.
import type { CrashReport } from '@/platform/crash/types';
import { DeviceUtil } from '@/platform/device';
import { Shell } from '@/platform/shell';

const sanitized = '[SANITIZED]';

const secretKeys = [
  'accessToken',
  'access_token',
  'refreshToken',
  'refresh_token',
  'lastRefreshToken',
  'challengeToken',
  'token',
  'authorization',
  'number', // of a mobile phone
];

/** In an error, `code` says what went wrong; elsewhere it is what somebody signs in with. */
const secretKeysOfActions = [...secretKeys, 'code'];

/** Every JWT begins with the Base64 form of `{"`. */
const jwt = /eyJ[\w.-]{10,}/g;

/** Characters that a text, and each part of a report, may take. */
const longestText = 4_000;
const roomForPart = 20_000;

/** A plain copy without secrets. What lies inside itself is left out. */
function copyWithout<Part>(secrets: string[], part: Part): Part {
  let room = roomForPart;
  const above = new Set<object>();

  function copyText(text: string): string {
    room -= Math.min(text.length, longestText);
    const copied = text.slice(0, longestText).replace(jwt, sanitized);
    return text.length > longestText ? `${copied}…` : copied;
  }

  function copyMembers(value: object): unknown {
    const members: [string, unknown][] = [];
    const add = (name: string, member: unknown) =>
      members.push([copyText(name), secrets.includes(name) ? sanitized : copy(member)]);
    if (value instanceof Error) add('message', value.message);
    for (const name in value) {
      if (room <= 0) break;
      add(name, value[name as keyof typeof value]);
    }
    return Array.isArray(value) ? members.map(([, member]) => member) : Object.fromEntries(members);
  }

  function copy(value: unknown): unknown {
    room -= 1;
    if (typeof value === 'bigint') return String(value);
    if (typeof value === 'string') return copyText(value);
    if (typeof value !== 'object' || value === null) return value;
    if ('toJSON' in value && typeof value.toJSON === 'function') return copy(value.toJSON());
    if (above.has(value)) return undefined;
    above.add(value);
    const copied = copyMembers(value);
    above.delete(value);
    return copied;
  }

  return copy(part) as Part;
}

/** All places are in the one bundle, whose symbols the service holds for each version. */
const bundleFile = () => `file://${Shell.currentBundle}/main.${DeviceUtil.os}.jsbundle`;

/** Gives false, and so drops the report, when it can't be sure of it. */
export function cleanReport({ OccurredOn, Details }: CrashReport): CrashReport | false {
  const {
    Error: { StackTrace, ...error },
    CustomData,
    Breadcrumbs,
    ...launch
  } = Details;
  try {
    return {
      OccurredOn,
      Details: {
        ...copyWithout(secretKeys, launch),
        Error: {
          ...copyWithout(secretKeys, error),
          StackTrace: StackTrace.map(place => ({
            ...copyWithout(secretKeys, place),
            FileName: bundleFile(),
          })),
        },
        CustomData: copyWithout(secretKeys, CustomData),
        Breadcrumbs: Breadcrumbs.map(step =>
          copyWithout(step.level === 'error' ? secretKeys : secretKeysOfActions, step),
        ),
      },
    };
  } catch (failure) {
    console.error("A crash report is dropped, since it can't be cleaned", failure);
    return false;
  }
}
