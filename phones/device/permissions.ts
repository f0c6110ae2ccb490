// What the phone's owner allows the app. It asks for each once, and the answer outlives a restart.
import type { Phone, Subject } from '@/phones/types';
import { openStored, type Stored } from './stored';

declare module '@/phones/types' {
  interface Controls {
    /** What the owner answers from now on when the app asks for a permission. At first they allow all. */
    answerRequests(isAllowed: boolean): void;
  }
}

interface Owner {
  answers: Stored<Record<string, boolean>>;
  isGenerous: boolean;
}

const owners = new WeakMap<Phone, Owner>();

function ownerOf(phone: Phone): Owner {
  const owner = owners.get(phone) ?? { answers: openStored(phone, 'permissions', {}), isGenerous: true };
  owners.set(phone, owner);
  return owner;
}

export interface Permission {
  isGranted(): boolean;
  /** As Expo's modules answer. */
  get(): object;
  ask(): object;
}

/** `name` is Android's, such as "CAMERA". */
export function createPermission(phone: Phone, name: string): Permission {
  const { answers } = ownerOf(phone);
  const isGranted = () => answers.value[name] === true;
  const get = () => {
    const answer = answers.value[name];
    return {
      status: answer === undefined ? 'undetermined' : answer ? 'granted' : 'denied',
      granted: answer === true,
      // An iPhone shows the question only once.
      canAskAgain: answer !== false || phone.os === 'android',
      expires: 'never',
    };
  };
  return {
    isGranted,
    get,
    ask() {
      const answer = answers.value[name];
      if (answer === undefined || (phone.os === 'android' && !answer)) {
        phone.tell(`asks for the permission ${name}`);
        answers.value[name] = ownerOf(phone).isGenerous;
        answers.save();
      }
      return get();
    },
  };
}

const shorten = (name: string) => name.replace('android.permission.', '');

export const permissions: Subject = phone => {
  const request = (name: string) => {
    const permission = createPermission(phone, shorten(name));
    permission.ask();
    return permission.isGranted() ? 'granted' : 'denied';
  };
  return {
    controls: {
      answerRequests(isAllowed) {
        ownerOf(phone).isGenerous = isAllowed;
      },
    },
    reactNative: {
      PermissionsAndroid: {
        checkPermission: async (name: string) => createPermission(phone, shorten(name)).isGranted(),
        requestPermission: async (name: string) => request(name),
        requestMultiplePermissions: async (names: string[]) =>
          Object.fromEntries(names.map(name => [name, request(name)])),
        shouldShowRequestPermissionRationale: async () => false,
      },
    },
  };
};
