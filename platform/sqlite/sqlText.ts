// Inspects and adjusts SQL text, for engines that don't report what a statement does.
import type { BoundValue } from './openFiles';

/** Texts, names and comments, where words and question marks mean nothing. */
const quoted = /'(?:[^']|'')*'|"(?:[^"]|"")*"|`[^`]*`|\[[^\]]*\]|--.*|\/\*[\s\S]*?\*\//;
const quotedParts = new RegExp(quoted, 'g');
const quotedPartsOrPlaceholders = new RegExp(`${quoted.source}|\\?`, 'g');
const innerParentheses = /\([^()]*\)/g;

/** Whether a statement inserts, updates or deletes rows. */
export function isChange(sql: string): boolean {
  let outside = sql.replace(quotedParts, ' ');
  if (/^\s*with\b/i.test(outside)) {
    // After WITH, the main statement is the one outside of all parentheses.
    for (let before = ''; before !== outside; ) {
      before = outside;
      outside = outside.replace(innerParentheses, ' ');
    }
    outside = outside.replace(/^[\s\S]*?\b(?=select|values|insert|replace|update|delete)/i, '');
  }
  return /^\s*(?:insert|replace|update|delete)\b/i.test(outside);
}

/** Whether a statement certainly only reads. */
export const isRead = (sql: string) => /^\s*(?:select|pragma table_info)\b/i.test(sql);

/** For engines that bind every number with a decimal point: a column of texts would hold "5.0". */
export function withWholeNumbers(sql: string, values: BoundValue[]): string {
  let index = 0;
  return sql.replace(quotedPartsOrPlaceholders, found => {
    if (found !== '?') return found;
    // The plus lets the number meet each column like one that was bound as it is.
    return Number.isSafeInteger(values[index++]) ? '+CAST(? AS INTEGER)' : '?';
  });
}
