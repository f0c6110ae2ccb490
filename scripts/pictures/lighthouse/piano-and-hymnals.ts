/*
 * Paints an upright piano against a sunlit plaster wall, with an open hymnal above the keys and a
 * pile of books on the lid. The wall and the light come first, then the case, the keyboard, the
 * hymnal and the pile, each covering part of what lies behind. The left edge and width of the
 * case, with the fixed heights for its top and keys, anchor the rest. Only the foot depends on the
 * sheet height, so a taller sheet lengthens the lower case and the legs.
 */
import { contact, corners, grain, standing, sunlight } from '@/scripts/pictures/kit/light';
import { boards, plaster } from '@/scripts/pictures/kit/room';
import { type Drawing, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { chance, mix } from '@/server/chance';

export const draw: Drawing = sheet => {
  const { left, width, height } = sheet;
  const foot = height * 0.9;
  plaster(sheet, { x: left, y: 0, width, height }, '#8fa09a', { x: left, y: 160 });
  sunlight(
    sheet,
    [0, 1].flatMap(column =>
      [0, 1, 2].map(row => {
        // Panes are 176 wide at a pitch of 196, leaving bars of 20. The second column sits 40
        // lower, which continues the slope of 36 across each pane.
        const x = sheet.between(-380, -560) + column * 196;
        const y = -40 + row * 170 + column * 40;
        return [
          { x, y },
          { x: x + 176, y: y + 36 },
          { x: x + 176, y: y + 190 },
          { x, y: y + 154 },
        ];
      }),
    ),
    '#fff4d2',
    0.9,
    6,
  );
  const x = sheet.between(-430, -560);
  const wide = sheet.between(900, 1120);
  const top = 330;
  const keys = 640;
  const body = (y: number, tall: number, tone: string) =>
    boards(sheet, { x, y, width: wide, height: tall }, tone, 1, true, 0.45);
  contact(sheet, x + wide / 2, foot + 10, wide, 34, 0.6);
  body(top, foot - top, '#5b3524');
  sheet.draw(
    rectangle(x - 18, top - 18, wide + 36, 26, '#7d4c32', 'rx="4"'),
    rectangle(x - 18, top + 4, wide + 36, 8, '#23120d', 'opacity="0.5"'),
    ...[0.06, 0.36, 0.66].map(at =>
      rectangle(
        x + wide * at,
        top + 50,
        wide * 0.28,
        176,
        'none',
        'stroke="#8a573a" stroke-width="7" rx="6"',
      ),
    ),
    rectangle(x - 10, keys - 34, wide + 20, 40, '#3b2016'),
  );
  // Picks a whole number of keys near 34 units each, then stretches them to fill the keyboard
  // exactly. A case 1120 wide gets 33 keys of about 31.8.
  const whites = Math.round(wide / 34);
  const step = (wide - 70) / whites;
  const from = x + 35;
  sheet.draw(rectangle(from, keys + 6, wide - 70, 84, '#b9b09c'));
  for (let key = 0; key < whites; key++)
    sheet.draw(
      rectangle(from + key * step + 1, keys + 6, step - 2, 78, key % 9 === 4 ? '#efe6d2' : '#faf5e8'),
    );
  // Black keys go over the white ones, straddling the joint to the next key. Skipping remainders 2
  // and 6 gives the usual groups of two and three, and stopping one key early keeps a black key
  // from hanging over the right end.
  for (let key = 0; key < whites - 1; key++)
    if ([0, 1, 3, 4, 5].includes(key % 7))
      sheet.draw(
        rectangle(from + (key + 0.68) * step, keys + 4, step * 0.62, 48, '#1b1718', 'rx="2"'),
        rectangle(from + (key + 0.74) * step, keys + 5, step * 0.14, 40, '#6a6468'),
      );
  // The legs run from keys + 120 to the foot, so the sheet must be taller than about 845 for them
  // to have a positive height.
  sheet.draw(
    rectangle(x - 18, keys + 86, wide + 36, 34, '#6b4029', 'rx="5"'),
    rectangle(x - 18, keys + 116, wide + 36, 12, '#1d0f0b', 'opacity="0.6"'),
    rectangle(x + 10, keys + 120, 44, foot - keys - 120, '#4a2a1c'),
    rectangle(x + wide - 54, keys + 120, 44, foot - keys - 120, '#3a2016'),
  );
  // An open hymnal on the stand, a pile of others on the lid.
  const page = { x: x + wide * 0.52, y: keys - 44 };
  const sheetOf = (side: 1 | -1) =>
    path(
      `M${page.x} ${page.y} L${page.x} ${page.y - 190} Q${page.x + side * 70} ${page.y - 212} ${page.x + side * 150} ${page.y - 196} L${page.x + side * 156} ${page.y - 4} Q${page.x + side * 74} ${page.y - 20} ${page.x} ${page.y}Z`,
      side < 0 ? '#fbf5e4' : '#eee5cf',
    );
  const staves: string[] = [];
  const random = chance('notes');
  for (const side of [-1, 1]) {
    for (let stave = 0; stave < 4; stave++) {
      // Five rules 4.6 apart span 18.4, and notes fall between 0 and 18 below the first, so the
      // centre of each head stays within its stave.
      const y = page.y - 170 + stave * 42;
      // Both blocks are 118 wide and keep 18 clear of the fold: -136 to -18 on the left page, 18
      // to 136 on the right.
      const a = page.x + (side < 0 ? -136 : 18);
      for (let rule = 0; rule < 5; rule++) staves.push(rectangle(a, y + rule * 4.6, 118, 1.3, '#5a5048'));
      for (let note = 0; note < 9; note++) {
        const at = { x: a + 12 + note * 12, y: y + random(0, 18) };
        staves.push(
          `<ellipse cx="${at.x}" cy="${at.y}" rx="3.6" ry="2.7" fill="#2a2220"/>`,
          rectangle(at.x + 2.6, at.y - 15, 1.3, 15, '#2a2220'),
        );
      }
    }
  }
  // The order matters: ledge, red cover, pages, then notes. The cover shows only where it reaches
  // past the pages.
  sheet.draw(
    rectangle(page.x - 190, page.y - 4, 380, 14, '#8a573a'),
    path(
      `M${page.x - 166} ${page.y + 2} L${page.x - 160} ${page.y - 204} H${page.x + 160} L${page.x + 166} ${page.y + 2}Z`,
      '#8c2f28',
    ),
    sheetOf(-1),
    sheetOf(1),
    ...staves,
  );
  const pile = { x: x + wide * sheet.between(0.16, 0.14), y: top - 18 };
  const books = ['#8c2f28', '#8c2f28', '#2f4a60', '#8c2f28', '#3f5a44'];
  const stack = books.map((colour, index) => {
    // Sideways shifts that make the pile uneven. There must be one for each book, since a missing
    // entry would turn the coordinates into NaN.
    const off = [0, 12, -8, 6, -4][index]!;
    // Index 0 is the bottom book. A pitch of 36 for books 35 tall leaves a thin dark joint between
    // them.
    const y = pile.y - 36 - index * 36;
    return (
      rectangle(pile.x - 96 + off, y, 196, 35, colour, 'rx="4"') +
      rectangle(pile.x - 92 + off, y + 5, 30, 25, mix(colour, '#ffe0a8', 0.25)) +
      rectangle(pile.x + 84 + off, y + 5, 18, 25, '#efe6d0') +
      rectangle(pile.x - 40 + off, y + 14, 84, 4, '#e0b65a', 'opacity="0.8"')
    );
  });
  standing(sheet, stack.join(''), pile, 0.9, 0.1, 0.4);
  corners(sheet, 0.5);
  grain(sheet);
};
