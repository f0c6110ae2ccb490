const quotedOrCommented = /'(?:[^']|'')*'|"(?:[^"]|"")*"|`[^`]*`|\[[^\]]*\]|--.*|\/\*[\s\S]*?\*\//g;
const innerParentheses = /\([^()]*\)/g;

/** Whether a statement inserts, updates or deletes rows. */
export function isChange(sql: string): boolean {
  if (/^\s*(?:select|create|pragma|alter|drop)\b/i.test(sql)) return false;
  // What "WITH …" leads up to stands outside of all parentheses.
  let outside = sql.replace(quotedOrCommented, ' ');
  for (let before = ''; before !== outside; ) {
    before = outside;
    outside = outside.replace(innerParentheses, ' ');
  }
  return (
    /\b(?:select|insert|replace|update|delete)\b/i.exec(outside)?.[0].toLowerCase() !== 'select' &&
    /\b(?:insert|replace|update|delete)\b/i.test(outside)
  );
}
