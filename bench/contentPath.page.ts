// Runs in the browser: a church whose longest list has an entry in its middle, and the way to that.
import { buildContentPath } from '../app/navigation/contentPath';
import { ContainerChildrenDao } from '../app/storage/content/ContainerChildrenDao';
import { FileSystem } from '../platform/files';

let target: string;

export async function prepare(church: string) {
  await FileSystem.loadDatabaseFromURL(`/content/${church}/1`);
  await FileSystem.stageDownloadedDatabase();
  await FileSystem.makeTemporaryDatabaseActive();
  const rows = await new ContainerChildrenDao().executeSQL(
    `SELECT child FROM container_children WHERE parent =
        (SELECT parent FROM container_children GROUP BY parent ORDER BY count(*) DESC LIMIT 1)
      ORDER BY position`,
  );
  if (!Array.isArray(rows)) throw new Error('There should be a list');
  target = String(rows[Math.floor(rows.length / 2)]?.child);
  return rows.length;
}

export async function findWay(): Promise<number> {
  const begun = performance.now();
  for (let time = 0; time < 20; time++) {
    const path = await buildContentPath({ uuid: target });
    if (path.at(-1)?.uuid !== target) throw new Error('There should be a way');
  }
  return performance.now() - begun;
}
