// Turns a church's source into the rows of its content file.
import { idOf } from './addresses';
import { campusesOf, notificationsOf } from './audiences';
import { addCards } from './cards';
import { Entries } from './entries';
import { Lists } from './lists';
import { Making, type MakingOptions } from './making';
import { settingRows } from './settings';
import type { Church } from './source';
import { placesInSource, SourceFault } from './sourceFault';
import type { Rows } from './tables';

export function rowsOf(church: Church, options: MakingOptions): Rows {
  try {
    return make(church, options);
  } catch (error) {
    // Only faults in the source get the place of the entry put before their message, with the
    // original as the cause. Any other error goes on unchanged.
    if (!(error instanceof SourceFault)) throw error;
    throw new Error(`${placesInSource(church.keyword, error.entry)}: ${error.message}`, { cause: error });
  }
}

function make(church: Church, options: MakingOptions): Rows {
  const making = new Making(church, options);
  // `rows` belongs to `making`, which the steps below share; they fill it in place, and it is what
  // this returns.
  const { rows, addresses } = making;
  making.pictures(church.name, church.picture);
  rows.settings = settingRows(church, idOf(church.keyword), options.version, addresses);

  for (const campus of church.campuses ?? []) making.newId('campus', campus.name, campus);
  rows.campus.push(...campusesOf(church));
  rows.push_category.push(...notificationsOf(church));

  const entries = new Entries(making);
  const lists = new Lists(making, entries);
  lists.addTabs();
  // Cards come after the tabs, because a card only names the entry that it opens, and the tabs are
  // what holds the entries.
  addCards(making, entries, lists);
  return rows;
}
