/*
 * Paints an attic room with a sea window, a wall chart, bookshelves, and a round table with chairs
 * and mugs. Drawing order stands in for depth: the wall and what hangs on it, the sloping roof,
 * the shelf, the floor, then chairs, table and the things on the tabletop. Furniture is placed
 * relative to one table point, so the group can be moved together. Some parts are gathered as
 * markup before they are drawn, either to keep their order or to be clipped.
 */
import type { Light } from '@/scripts/pictures/kit/land';
import { contact, corners, grain, rounded, sunlight } from '@/scripts/pictures/kit/light';
import { boards, floor, plaster, seaView, window } from '@/scripts/pictures/kit/room';
import { circle, type Drawing, group, line, path, rectangle, shape } from '@/scripts/pictures/kit/sheet';
import { chance, mix } from '@/server/chance';

export const draw: Drawing = sheet => {
  const { left, right, width, height } = sheet;
  const foot = height * 0.66;
  plaster(sheet, { x: left, y: 0, width, height: foot }, '#cfc8b4', { x: 0, y: 260 });
  const pane = { x: -110, y: 210, width: 220, height: 250, columns: 2, rows: 2, frame: '#f3eee0' };
  // The view is passed as a function, leaving it to `window` when the sea is painted. It uses
  // `day`, declared below, which works because this function runs only once the module has been
  // evaluated.
  window(sheet, pane, () => seaView(sheet, 380, day, '#3d7285'));
  // A sea chart: soundings, a coast, a rose.
  const chart = { x: sheet.between(-470, -600), y: 250, width: sheet.between(300, 380), height: 250 };
  // Pieces of the chart pile up in drawing order, with the frame 9 units larger on every side than
  // the paper that covers it.
  const paper = [
    rectangle(chart.x - 9, chart.y - 9, chart.width + 18, chart.height + 18, '#5a3f2c'),
    rectangle(chart.x, chart.y, chart.width, chart.height, '#d9e4dc'),
  ];
  // The relative steps climb 30 + 44 + 26 + 42 + 18 = 160, exactly the starting height, so the
  // coast ends on the chart's top edge, 252 from its left. Changing one step breaks that fit.
  const coast = `M${chart.x} ${chart.y + 160} q30 -50 70 -30 t60 -44 q16 -34 62 -26 t50 -42 l10 -18 H${chart.x}Z`;
  paper.push(path(coast, '#e9d9ae', 'stroke="#6b6a55" stroke-width="3"'));
  // The same coast outline, shifted right and down by growing amounts, gives the depth lines off
  // the shore.
  for (const away of [16, 32, 50])
    paper.push(
      path(
        coast,
        'none',
        `stroke="#6fa0a6" stroke-width="2" opacity="0.7" transform="translate(${away} ${away})"`,
      ),
    );
  const rose = { x: chart.x + chart.width - 76, y: chart.y + 170 };
  paper.push(circle(rose.x, rose.y, 44, 'none', 'stroke="#a3483a" stroke-width="2.5"'));
  // Eight rays, 45 degrees apart. Even ones are 42 long and odd ones 26, so the main directions
  // stand out; ray 0 points up.
  for (let ray = 0; ray < 8; ray++)
    paper.push(
      group(
        `transform="rotate(${ray * 45} ${rose.x} ${rose.y})"`,
        shape(
          [
            { x: rose.x, y: rose.y - (ray % 2 ? 26 : 42) },
            { x: rose.x + 5, y: rose.y },
            { x: rose.x - 5, y: rose.y },
          ],
          '#a3483a',
        ),
      ),
    );
  sheet.draw(...paper);
  // The roof comes down on both sides.
  const slope = sheet.between(360, 560);
  for (const side of [-1, 1]) {
    // Ten units beyond the sheet's edge, so that the roof's outer side never shows.
    const outer = side < 0 ? left - 10 : right + 10;
    // The triangle between the ceiling and the slope, which cuts the rectangular planking to the
    // roof's shape.
    const clip = sheet.define(
      'clipPath',
      '',
      shape(
        [
          { x: side * 100, y: -10 },
          { x: outer, y: -10 },
          { x: outer, y: slope * 0.9 },
        ],
        '#000',
      ),
    );
    // `boards` draws on the sheet itself, so its output is collected here and can be wrapped in
    // the clip. The smaller x and the absolute width keep the rectangle valid on the left: from
    // -510 to -100 gives x = -510 and a width of 410.
    const planks = sheet.collect(() =>
      boards(
        sheet,
        { x: Math.min(outer, side * 100), y: -10, width: Math.abs(outer - side * 100), height: slope },
        side < 0 ? '#8a6747' : '#a07a56',
        11,
        true,
        0.5,
      ),
    );
    // The beam runs along the slanting edge of the clip and covers the cut ends of the planks.
    sheet.draw(
      group(`clip-path="${clip}"`, planks),
      line(
        [
          { x: side * 100, y: -10 },
          { x: outer, y: slope * 0.9 },
        ],
        '#54392a',
        20,
      ),
    );
  }
  const shelf = { x: sheet.between(215, 270), y: 430 };
  const random = chance('books');
  const books: string[] = [rectangle(shelf.x - 16, shelf.y, sheet.between(260, 360), 14, '#6b4a34')];
  // The books advance by their own thickness, and the last may pass the limit. With a limit of 215
  // it ends at most 28 beyond, at 243, while the shortest shelf board ends at 244.
  for (let x = shelf.x; x < shelf.x + sheet.between(215, 310); ) {
    const thick = random(14, 30);
    const tall = random(76, 122);
    // Two units less than the step leave a dark gap between books. The colour index needs a random
    // value below 6, as the list ends at index 5.
    books.push(
      rectangle(
        x,
        shelf.y - tall,
        thick - 2,
        tall,
        ['#2e5361', '#a8452f', '#d9b25e', '#4c5a45', '#e4dcc6', '#6a3b34'][Math.floor(random(0, 6))]!,
      ),
    );
    x += thick;
  }
  sheet.draw(...books);
  floor(sheet, foot, '#9b7350', { x: 0, y: foot - 260 }, 14);
  sunlight(
    sheet,
    [
      [
        { x: -60, y: foot + 8 },
        { x: 120, y: foot + 8 },
        { x: 330, y: height },
        { x: -30, y: height },
      ],
    ],
    '#fff1c6',
    0.7,
    9,
  );
  const table = { x: 0, y: foot + 82 };
  // Drawn around its own origin, with the legs ending at y = 0, so x and y say where the chair
  // stands and scaling doesn't lift it off the floor.
  const chair = (x: number, y: number, s: number, colour: string) =>
    group(
      `transform="translate(${x} ${y}) scale(${s})"`,
      ...[-58, 46].map(at => rectangle(at, -300, 13, 300, mix(colour, '#20120c', 0.15))),
      path('M-62 -306 Q0 -334 62 -306 V-262 Q0 -286 -62 -262Z', colour),
      ...[-34, -6, 22].map(at => rectangle(at, -276, 9, 124, mix(colour, '#20120c', 0.1))),
      path('M-70 -156 H70 L62 -132 H-62Z', mix(colour, '#ffe2b0', 0.2)),
    );
  // Chairs come before the table, whose top and pedestal then hide parts of them.
  for (const [x, y, s, colour] of [
    [-210, 30, 0.78, '#7d5236'],
    [205, 34, 0.78, '#3f6872'],
    [-40, 12, 0.7, '#7d5236'],
  ] as const)
    sheet.draw(chair(table.x + x, table.y + y, s, colour));
  contact(sheet, table.x, table.y + 170, 560, 50, 0.5);
  // The dark ellipse lies 14 lower than the top one, and the strip left showing reads as the
  // table's thickness.
  sheet.draw(
    rectangle(table.x - 24, table.y, 48, 176, '#4d3222'),
    path(
      `M${table.x - 130} ${table.y + 186} Q${table.x} ${table.y + 130} ${table.x + 130} ${table.y + 186} L${table.x + 110} ${table.y + 196} Q${table.x} ${table.y + 156} ${table.x - 110} ${table.y + 196}Z`,
      '#4d3222',
    ),
    `<ellipse cx="${table.x}" cy="${table.y + 14}" rx="330" ry="82" fill="#4a2f20"/>`,
    `<ellipse cx="${table.x}" cy="${table.y}" rx="330" ry="82" fill="${sheet.ramp({ x: -330, y: 0 }, { x: 330, y: 0 }, ['#c08d5c', '#e0b27c', '#8d5f3d'])}"/>`,
  );
  const mugs = [
    [-190, -14, '#e9e2d0'],
    [60, -40, '#3f6f7a'],
    [196, 12, '#c4573c'],
    [-60, 34, '#e3b04c'],
  ] as const;
  // For each mug the shadow comes first, then the handle, then the body, which covers the handle's
  // ends: they start at 22 and the body reaches 24.
  for (const [x, y, colour] of mugs) {
    const at = { x: table.x + x, y: table.y + y };
    sheet.draw(
      `<ellipse cx="${at.x + 16}" cy="${at.y + 2}" rx="38" ry="9" fill="#2b170e" opacity="0.45"/>`,
      path(`M${at.x + 22} ${at.y - 36} q26 2 0 26`, 'none', `stroke="${colour}" stroke-width="7"`),
      path(
        `M${at.x - 24} ${at.y - 48} V${at.y - 6} Q${at.x} ${at.y + 9} ${at.x + 24} ${at.y - 6} V${at.y - 48}Z`,
        rounded(sheet, colour, at.x, 24),
      ),
      `<ellipse cx="${at.x}" cy="${at.y - 48}" rx="24" ry="7" fill="#3c2318"/>`,
    );
  }
  // The open book is set from its spine. The line down the middle joins the two points, 12 above
  // and 20 below, where the page outlines meet.
  const open = { x: table.x + 96, y: table.y + 26 };
  sheet.draw(
    path(
      `M${open.x - 76} ${open.y - 12} Q${open.x - 36} ${open.y - 30} ${open.x} ${open.y - 12} Q${open.x + 36} ${open.y - 30} ${open.x + 76} ${open.y - 12} L${open.x + 86} ${open.y + 18} Q${open.x + 40} ${open.y + 2} ${open.x} ${open.y + 20} Q${open.x - 40} ${open.y + 2} ${open.x - 86} ${open.y + 18}Z`,
      '#f8f2e2',
    ),
    line(
      [
        { x: open.x, y: open.y - 12 },
        { x: open.x, y: open.y + 20 },
      ],
      '#b6aa92',
      3,
    ),
  );
  corners(sheet, 0.5);
  grain(sheet);
};

/**
 * Light for the view through the window only; the room's own sunlight has its colours given
 * directly.
 */
const day: Light = {
  sky: ['#8fbdd0', '#c6dcdc', '#f3ecd2'],
  air: '#dfe6da',
  sun: '#fff6d8',
  from: { x: 0, y: 60 },
};
