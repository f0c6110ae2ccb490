/*
 * Paints an open book with a ribbon and a pair of spectacles on a table, in layers from back to
 * front. The spine position, the vertical offset and the half width are settled first, and pages,
 * text, cover and ribbon are all placed from them, so moving the book means changing those values
 * alone. Helper closures build the path strings, and nothing appears until sheet.draw receives
 * them. Corners and grain go last, over the finished picture.
 */
import { contact, corners, grain } from '@/scripts/pictures/kit/light';
import { table } from '@/scripts/pictures/kit/room';
import { type Drawing, group, line, path } from '@/scripts/pictures/kit/sheet';

export const draw: Drawing = sheet => {
  const edge = sheet.height * 0.4;
  table(sheet, edge, '#7d8f93', '#7a5138');
  const x = sheet.between(0, -60);
  const y = edge + sheet.between(400, 390);
  const half = sheet.between(370, 430);
  // The side factor mirrors each horizontal offset around the spine, so one outline serves both
  // pages. The gradient starts dark at the spine and brightens outwards, with its own stops for
  // each side.
  const page = (side: 1 | -1) => {
    const fill = sheet.ramp(
      { x, y: 0 },
      { x: x + side * half, y: 0 },
      side < 0
        ? [
            ['#a99c82', 0],
            ['#efe6d2', 0.16],
            ['#fbf5e6', 1],
          ]
        : [
            ['#8f836c', 0],
            ['#e6dcc6', 0.2],
            ['#efe7d6', 1],
          ],
    );
    return path(
      `M${x} ${y - 250} Q${x + side * half * 0.34} ${y - 318} ${x + side * half * 0.84} ${y - 262} L${x + side * half} ${y + 20} Q${x + side * half * 0.4} ${y - 46} ${x} ${y + 34}Z`,
      fill,
    );
  };
  const lines: string[] = [];
  for (const side of [-1, 1] as const) {
    for (let row = 0; row < 17; row++) {
      // Runs from about 0.10 on the first row to 0.92 on the last, which keeps text off the top
      // and bottom edges.
      const share = (row + 1.9) / 19.4;
      for (const [from, to] of [
        [0.14, 0.47],
        [0.54, 0.87],
      ] as const) {
        const at = (across: number) => {
          // Follows the page outline, whose outer edge lies at 0.84 of the half width at the top
          // and at the full half width at the bottom.
          const reach = half * (0.84 + 0.16 * share) * across;
          // Lifts the text with the paper. The sine peaks near across = 0.75, and the lift weakens
          // towards the foot of the page.
          const bulge = -78 * Math.sin(Math.min(1, across * 1.08) * Math.PI * 0.62) * (1 - share * 0.25);
          return { x: x + side * reach, y: y - 250 + share * 284 + bulge * 0.82 + across * 16 * share };
        };
        // Rows 4, 9 and 14 stop at 55% of the column, like the last line of a paragraph: the inner
        // column then ends at about 0.32 instead of 0.47.
        const end = row % 5 === 4 ? from + (to - from) * 0.55 : to;
        lines.push(
          line(
            [at(from), at((from + end) / 2), at(end)],
            '#4a4440',
            4.4,
            'opacity="0.62" stroke-dasharray="34 5 20 5 48 6 14 5"',
          ),
        );
      }
    }
  }
  // Slightly wider than the pages and drawn before them, so only a rim stays visible.
  const cover = path(
    `M${x - half * 0.88} ${y - 258} L${x - half * 1.05} ${y + 44} Q${x - half * 0.4} ${y - 18} ${x} ${y + 62} Q${x + half * 0.4} ${y - 18} ${x + half * 1.05} ${y + 44} L${x + half * 0.88} ${y - 258}Z`,
    '#2a2630',
  );
  contact(sheet, x, y + 30, half * 2.2, 60, 0.6);
  sheet.draw(
    cover,
    page(-1),
    page(1),
    ...lines,
    path(
      `M${x + 10} ${y - 262} C${x + 30} ${y - 90} ${x - 10} ${y - 20} ${x + 26} ${y + 130} L${x + 44} ${y + 118} C${x + 16} ${y - 20} ${x + 48} ${y - 100} ${x + 26} ${y - 266}Z`,
      '#b53a2b',
    ),
  );
  const glasses = { x: x + half * 0.42, y: y - 60 };
  // Returns markup without drawing it, because the same spectacles are needed twice: once shifted
  // and blurred as their shadow, then sharp on top.
  const wire = (colour: string, width: number) =>
    [
      `<ellipse cx="${glasses.x - 70}" cy="${glasses.y}" rx="58" ry="38" fill="#dfeef0" fill-opacity="0.22" stroke="${colour}" stroke-width="${width}"/>`,
      `<ellipse cx="${glasses.x + 70}" cy="${glasses.y + 8}" rx="58" ry="38" fill="#dfeef0" fill-opacity="0.22" stroke="${colour}" stroke-width="${width}"/>`,
      path(
        `M${glasses.x - 14} ${glasses.y - 6} Q${glasses.x} ${glasses.y - 22} ${glasses.x + 14} ${glasses.y}`,
        'none',
        `stroke="${colour}" stroke-width="${width}"`,
      ),
      path(
        `M${glasses.x - 126} ${glasses.y - 8} L${glasses.x - 104} ${glasses.y - 130} Q${glasses.x - 96} ${glasses.y - 150} ${glasses.x - 76} ${glasses.y - 140}`,
        'none',
        `stroke="${colour}" stroke-width="${width * 0.8}"`,
      ),
      path(
        `M${glasses.x + 126} ${glasses.y + 2} L${glasses.x + 146} ${glasses.y - 118} Q${glasses.x + 150} ${glasses.y - 138} ${glasses.x + 130} ${glasses.y - 136}`,
        'none',
        `stroke="${colour}" stroke-width="${width * 0.8}"`,
      ),
    ].join('');
  const soft = sheet.filter('<feGaussianBlur stdDeviation="4"/>');
  sheet.draw(
    group(`transform="translate(20 18)" filter="${soft}" opacity="0.45"`, wire('#1b1210', 9)),
    wire('#3a2a20', 7),
  );
  corners(sheet);
  grain(sheet);
};
