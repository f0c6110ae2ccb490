// Values that look like chance, but are the same on every visit, so that a story's screenshot stays the same.
const seed = 1234;

const words =
  'alta mare vela porta luna ventus silva ripa semita umbra hortus fons collis navis pons stella aura campus via lumen ora tempus'.split(
    ' ',
  );

function createFakeData() {
  let state = seed;

  /** A whole number below the limit. */
  function number(limit: number): number {
    state = (state * 48271) % 2147483647;
    return state % limit;
  }
  const many = <Item>(least: number, spread: number, make: () => Item) =>
    Array.from({ length: least + number(spread) }, make);
  const word = () => words[number(words.length)]!;
  const sentence = () => {
    const text = many(5, 8, word).join(' ');
    return `${text.charAt(0).toUpperCase()}${text.slice(1)}.`;
  };

  return {
    seed(value: number) {
      state = value;
    },
    number,
    word,
    paragraphs: (count: number) => Array.from({ length: count }, () => many(3, 3, sentence).join(' ')),
    uuid: () => '00000000-0000-4000-8000-000000000000'.replace(/0/g, () => number(16).toString(16)),
  };
}

export const fakeData = createFakeData();

export const resetFakeData = () => fakeData.seed(seed);
