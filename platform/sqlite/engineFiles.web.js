// Where the browser's engine keeps its databases; metro.config.js puts this file in the place of its own. Over plain
// http from another machine it gets no disk, and would not start at all: there they last until the page is closed.
import { AccessHandlePoolVFS as OnDisk } from '../../node_modules/expo-sqlite/web/wa-sqlite/AccessHandlePoolVFS';
import { MemoryVFS } from '../../node_modules/expo-sqlite/web/wa-sqlite/MemoryVFS';

const hasDisk = navigator.storage !== undefined;
if (!hasDisk)
  console.warn('This page has no secure connection, so notes and messages last only until it is closed.');

export const AccessHandlePoolVFS = hasDisk ? OnDisk : MemoryVFS;
