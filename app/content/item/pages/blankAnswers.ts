// Reads and saves one item's answers. Calls run in turn, so two quick reports of a blank can't insert two rows.
import type { BlankifyItemsUserData } from '@/app/storage/userData/BlankifyItemsUserData';
import { serializePromise } from '@/lib/async/serializePromise';

export type SaveResult = 'saved' | 'unchanged' | 'failed';

/** Shared by all views: the item's page reads its answers while the copy under the video saves its open field. */
const enqueue = serializePromise((task: () => Promise<unknown>) => task()) as <Result>(
  task: () => Promise<Result>,
) => Promise<Result>;

export function createBlankAnswers(dao: BlankifyItemsUserData, itemUuid: string) {
  const savedValues = new Map<string, string>();

  /** A failed statement resolves with nothing. */
  async function write(key: string, value: string) {
    const rows = await dao.getAllByKeyAndItemUuid(key, itemUuid);
    if (!rows) return undefined;
    const [row] = rows;
    return row ? dao.update({ id: row.id, value }) : dao.create({ key, value, item_uuid: itemUuid });
  }

  return {
    read: () =>
      enqueue(async () => {
        const rows = await dao.getAllByItemUuid(itemUuid);
        if (!rows) throw new Error('The stored answers could not be read');
        // The video player's copy of the page may have saved another value since.
        for (const { key, value } of rows) if (savedValues.get(key) !== value) savedValues.delete(key);
        return rows;
      }),

    save: (key: string, value: string) =>
      enqueue(async (): Promise<SaveResult> => {
        if (savedValues.get(key) === value) return 'unchanged';
        const isSaved = await write(key, value).catch(error =>
          console.warn('Saving an answer failed', error),
        );
        if (isSaved !== true) return 'failed';
        savedValues.set(key, value);
        return 'saved';
      }),
  };
}
