// Browser side of the content path benchmark: finds the path to an entry in the middle of the longest list.
import { buildContentPath } from '@/app/navigation/contentPath';
import { ContainerChildrenDao } from '@/app/storage/content/ContainerChildrenDao';
import { installContent, timed } from '@/bench/support/inPage';

let target: string;

export async function prepare(church: string) {
  await installContent(`/content/${church}/1`);
  const rows = await new ContainerChildrenDao().executeSQL(
    `SELECT child FROM container_children WHERE parent =
        (SELECT parent FROM container_children GROUP BY parent ORDER BY count(*) DESC LIMIT 1)
      ORDER BY position`,
  );
  if (!Array.isArray(rows)) throw new Error('There should be a list');
  target = String(rows[Math.floor(rows.length / 2)]?.child);
}

export const findWay = () =>
  timed(async () => {
    const path = await buildContentPath({ uuid: target });
    if (path.at(-1)?.uuid !== target) throw new Error('There should be a way');
  }, 20);
