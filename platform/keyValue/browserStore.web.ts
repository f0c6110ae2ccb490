/** Values by name in a database of the browser. */

export interface BrowserStore<Value> {
  get(key: string): Promise<Value | undefined>;
  set(key: string, value: Value): Promise<void>;
  remove(key: string): Promise<void>;
  keys(): Promise<string[]>;
  clear(): Promise<void>;
}

export function browserStore<Value>(
  name: string,
  { durability }: { durability: IDBTransactionDurability },
): BrowserStore<Value> {
  let opening: Promise<IDBDatabase> | undefined;

  function open(): Promise<IDBDatabase> {
    opening ??= new Promise<IDBDatabase>((resolve, reject) => {
      const request = indexedDB.open(name, 1);
      request.onupgradeneeded = () => request.result.createObjectStore('entries');
      request.onerror = () => reject(request.error);
      request.onsuccess = () => {
        const database = request.result;
        // Whoever erases the phone's data waits until nobody has it open.
        database.onversionchange = () => {
          database.close();
          opening = undefined;
        };
        database.onclose = () => {
          opening = undefined;
        };
        resolve(database);
      };
    }).catch(error => {
      opening = undefined;
      throw error;
    });
    return opening;
  }

  async function run<Result>(
    mode: IDBTransactionMode,
    work: (entries: IDBObjectStore) => IDBRequest<Result>,
  ): Promise<Result> {
    const database = await open();
    return new Promise((resolve, reject) => {
      const transaction = database.transaction('entries', mode, { durability });
      const request = work(transaction.objectStore('entries'));
      transaction.oncomplete = () => resolve(request.result);
      transaction.onabort = () => reject(transaction.error ?? request.error);
      // Left alone, it commits once the page has seen the answer, and a closing page never does.
      transaction.commit();
    });
  }

  return {
    get: key => run<Value | undefined>('readonly', entries => entries.get(key)),
    set: (key, value) => run('readwrite', entries => entries.put(value, key)).then(() => undefined),
    remove: key => run('readwrite', entries => entries.delete(key)),
    keys: () => run('readonly', entries => entries.getAllKeys()).then(keys => keys.map(String)),
    clear: () => run('readwrite', entries => entries.clear()),
  };
}
