const suffixes = ['th', 'st', 'nd', 'rd'];

/** Such as "1st", "2nd" or "11th". */
export function ordinalize(number: number): string {
  const isTeen = Math.floor((number % 100) / 10) === 1;
  return `${number}${(!isTeen && suffixes[number % 10]) || 'th'}`;
}
