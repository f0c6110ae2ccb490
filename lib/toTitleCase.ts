/** Gives each word a capital first letter. The other letters stay as they are. */
export const toTitleCase = (text: string): string =>
  text.replace(/(^|\s)(\S)/g, (_, space: string, letter: string) => space + letter.toUpperCase());
