// Replaces expo-sqlite's VFS on the web (redirected by the bundlers). Over plain HTTP from another machine
// there is no OPFS and the engine would fail to start, so databases are then kept in memory.
import { AccessHandlePoolVFS as OnDisk } from '../../node_modules/expo-sqlite/web/wa-sqlite/AccessHandlePoolVFS';
import { MemoryVFS } from '../../node_modules/expo-sqlite/web/wa-sqlite/MemoryVFS';

const hasDisk = navigator.storage !== undefined;
if (!hasDisk)
  console.warn('This page has no secure connection, so notes and messages last only until it is closed.');

export const AccessHandlePoolVFS = hasDisk ? OnDisk : MemoryVFS;
