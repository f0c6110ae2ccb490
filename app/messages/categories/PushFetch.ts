// Fetches a church's push categories.

import { type ContainerFetchResult, wholeList } from '@/app/lists/containerFetch';
import { PushCategoryDao } from '@/app/storage/content/PushCategoryDao';
import type { PushCategory } from '@/app/storage/content/rows';

/** Gives nothing when the content can't be read. */
export async function PushFetch(): Promise<ContainerFetchResult<PushCategory> | undefined> {
  const categories = await new PushCategoryDao().getPushCategories();
  return categories && wholeList(categories);
}
