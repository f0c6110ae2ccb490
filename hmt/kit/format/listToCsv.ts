export const listToCsv = (texts: readonly string[]): string => texts.join(', ');
