// The names of a church's content files, in the documents folder. `delivery.ts` tells how one becomes the next.

/** What the app reads. An app for one church comes with a file of this name. */
export const activeFile = 'platform.sqlite';
/** Valid content that waits to replace the active file. */
export const stagedFile = 'temp.sqlite';
/** A download that isn't validated yet. */
export const sideFile = 'temp.sqlite.part';
