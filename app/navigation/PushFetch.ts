// The topics that a church sends messages about.
import { PushCategoryDao } from '@/app/storage/content/PushCategoryDao';
import type { PushCategory } from '@/app/storage/content/rows';
import { type ContainerFetchResult, wholeList } from './containerFetch';

/** Gives nothing when the content can't be read. */
export async function PushFetch(): Promise<ContainerFetchResult<PushCategory> | undefined> {
  const categories = await new PushCategoryDao().getPushCategories();
  return categories && wholeList(categories);
}
