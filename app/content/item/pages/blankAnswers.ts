// The user's answers to the blanks of one item, by the blank's id.
import type { BlankifyItemsUserData } from '@/app/storage/userData/BlankifyItemsUserData';
import { getSavedTexts } from '@/app/storage/userData/savedTexts';

export const getBlankAnswers = (dao: BlankifyItemsUserData, itemUuid: string) =>
  getSavedTexts(dao, itemUuid, {
    async read() {
      const rows = await dao.getAllByItemUuid(itemUuid);
      if (!rows) throw new Error('The stored answers could not be read');
      // Oldest change first, so that the newest row of a key wins.
      return Object.fromEntries(rows.map(({ key, value }) => [key, value ?? '']));
    },
    async write(key, value) {
      const rows = await dao.getAllByKeyAndItemUuid(key, itemUuid);
      if (!rows) return false;
      const [row] = rows;
      return row ? dao.update({ id: row.id, value }) : dao.create({ key, value, item_uuid: itemUuid });
    },
  });
