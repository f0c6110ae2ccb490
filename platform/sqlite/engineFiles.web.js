// Replaces expo-sqlite's VFS on the web (redirected by the bundlers). Over plain HTTP from another machine
// there is no OPFS and the engine would fail to start, so databases are then kept in memory.
import { AccessHandlePoolVFS as OnDisk } from '../../node_modules/expo-sqlite/web/wa-sqlite/AccessHandlePoolVFS';
import { MemoryVFS } from '../../node_modules/expo-sqlite/web/wa-sqlite/MemoryVFS';

const hasDisk = navigator.storage !== undefined;
if (!hasDisk)
  console.warn('This page has no secure connection, so notes and messages last only until it is closed.');

let disk;
let opening;

/** To be called before a database on the disk is opened. It takes a while, and the content is kept in memory. */
export function openDisk() {
  opening ??= disk?.isReady();
  return opening;
}

/** The original waits for the disk while the engine starts. */
class DiskOnDemand extends OnDisk {
  static async create(name, module) {
    disk = new DiskOnDemand(name, module);
    return disk;
  }
}

export const AccessHandlePoolVFS = hasDisk ? DiskOnDemand : MemoryVFS;
