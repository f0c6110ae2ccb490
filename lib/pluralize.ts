/** An English word in the form that suits a number: "Guest" for 1, "Guests" for any other. */
export function pluralize(word: string, count: number): string {
  if (count === 1) return word;
  if (/[^aeiou]y$/i.test(word)) return `${word.slice(0, -1)}ies`;
  return /(s|x|z|ch|sh)$/i.test(word) ? `${word}es` : `${word}s`;
}
