// Cursor paging: a cursor names an item, so what is added in front of it shifts no page.
import { WrongCall } from '@/server/wrongCall';

export interface PagingInput {
  size: number;
  after?: string | null;
}

const cursorOf = (item?: { key: string }) => (item ? Buffer.from(item.key).toString('base64url') : null);

export function pageOf<Item extends { key: string }>(all: Item[], { size, after }: PagingInput) {
  if (size < 1) throw new WrongCall(`A page can't have the size ${size}`);
  const last = after == null ? undefined : Buffer.from(after, 'base64url').toString();
  // `findIndex` gives -1 for an unknown key, which becomes 0, a start that no cursor can have. A
  // cursor for index 19 starts at 20: with a size of 20 and 45 items, the page holds 20 to 39, and
  // 40 < 45 means that another follows.
  const start = last === undefined ? 0 : all.findIndex(({ key }) => key === last) + 1;
  if (last !== undefined && !start) throw new WrongCall(`Nothing has the cursor "${after}"`);
  const items = all.slice(start, start + size);
  const paging = {
    first: cursorOf(items[0]),
    last: cursorOf(items.at(-1)),
    hasNextPage: start + size < all.length,
    hasPreviousPage: start > 0,
    size: items.length,
    totalItemCount: all.length,
  };
  return { items, paging };
}
