// Web implementation of the secure store: values are encrypted with a non-extractable Web Crypto key.
import { browserStore } from '@/platform/keyValue/browserStore';
import type { Secrets } from './types';

interface Encrypted {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

function encryptedSecrets(): Secrets {
  const secretsStore = browserStore('secrets', 'strict');
  const keyStore = browserStore('secretKeys', 'strict');
  let key: Promise<CryptoKey> | undefined;

  async function findOrMakeKey(): Promise<CryptoKey> {
    const stored: CryptoKey | undefined = await keyStore.read(entries => entries.get('key'));
    if (stored) return stored;
    const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
      'encrypt',
      'decrypt',
    ]);
    await keyStore.write(entries => entries.put(made, 'key'));
    return made;
  }

  function getKey(): Promise<CryptoKey> {
    key ??= findOrMakeKey().catch(error => {
      key = undefined;
      throw error;
    });
    return key;
  }

  return {
    async get(name) {
      const entry: Encrypted | undefined = await secretsStore.read(entries => entries.get(name));
      if (!entry) return null;
      const data = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: entry.iv }, await getKey(), entry.data);
      return new TextDecoder().decode(data);
    },
    async set(name, value) {
      const iv = crypto.getRandomValues(new Uint8Array(12));
      const text = new TextEncoder().encode(value);
      const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await getKey(), text);
      await secretsStore.write(entries => entries.put({ iv, data } satisfies Encrypted, name));
    },
    remove: name => secretsStore.write(entries => entries.delete(name)),
  };
}

/** Over plain http from another machine a browser doesn't encrypt. Then nothing is written. */
function secretsOfThisRun(): Secrets {
  const entries = new Map<string, string>();
  return {
    get: async name => entries.get(name) ?? null,
    async set(name, value) {
      if (entries.size === 0) {
        console.warn('This page has no secure connection, so a sign-in lasts only until it is closed.');
      }
      entries.set(name, value);
    },
    remove: async name => void entries.delete(name),
  };
}

export const secrets: Secrets = globalThis.crypto?.subtle ? encryptedSecrets() : secretsOfThisRun();
