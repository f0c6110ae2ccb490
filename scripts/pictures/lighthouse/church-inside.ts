/*
 * Paints the inside of a church, looking along the aisle, with a hull-shaped ceiling, arched
 * windows, a communion table and rows of pews. The far wall is finished before the pews, which run
 * from the back to the front and grow as they near the viewer. While the windows are drawn, a
 * point in each is noted, and those points later place the sunlight on the floor and start the
 * light shafts. The light comes after the pews and so falls across them.
 */
import { corners, grain, shafts, sunlight } from '@/scripts/pictures/kit/light';
import { boards, floor, plaster } from '@/scripts/pictures/kit/room';
import { circle, type Drawing, type Point, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { mix } from '@/server/chance';

export const draw: Drawing = sheet => {
  const { left, width, height } = sheet;
  const foot = height * 0.56;
  const wall = '#d9d8cd';
  plaster(sheet, { x: left, y: 0, width, height: foot }, wall, { x: left, y: 0 });
  // The ceiling is an upturned hull.
  const ribs = 9;
  // Each band fills the area from the top down to its curve, and the curves rise from one to the
  // next. A later band therefore leaves a strip of the earlier one showing below it.
  for (let rib = 0; rib <= ribs; rib++) {
    const share = rib / ribs;
    const rise = 150 * (1 - share) - 20;
    sheet.draw(
      path(
        `M${left - 20} ${rise - 90} Q0 ${rise + 70} ${sheet.right + 20} ${rise - 90} V-20 H${left - 20}Z`,
        mix('#7d5b40', '#3a2a22', share * 0.8 + 0.1),
      ),
    );
  }
  const span = sheet.between(250, 290);
  const count = sheet.hasSides ? 5 : 3;
  const windows: Point[] = [];
  for (let bay = 0; bay < count; bay++) {
    // Centres the row on x = 0: five bays with a span of 250 stand at -500, -250, 0, 250 and 500.
    const x = (bay - (count - 1) / 2) * span;
    const tall = 330;
    const base = foot - 96;
    // The half circle's radius shrinks with the inset, while its springing line stays put. An
    // inset of 0 gives a radius of 58; -15 gives 73, a surround 15 wider at the sides and top.
    const arch = (inset: number) =>
      `M${x - 58 + inset} ${base} V${base - tall + 58} a${58 - inset} ${58 - inset} 0 0 1 ${116 - inset * 2} 0 V${base}Z`;
    sheet.draw(
      path(arch(-15), '#f4f1e6'),
      path(arch(0), sheet.down(base - tall, base, ['#fff9e2', '#ffeec0', '#e4dcc0'])),
    );
    for (const bar of [-20, 20])
      sheet.draw(rectangle(x + bar - 2.5, base - tall + 20, 5, tall - 20, '#d3ccb8'));
    for (const level of [0.22, 0.44, 0.66])
      sheet.draw(rectangle(x - 58, base - tall * level, 116, 5, '#d3ccb8'));
    // A point near the window's upper left, kept for the light drawn at the end.
    windows.push({ x: x - 50, y: base - tall + 40 });
  }
  boards(sheet, { x: left, y: foot - 70, width, height: 72 }, '#8a6a4c', Math.round(width / 46), false, 0.4);
  sheet.draw(rectangle(left, foot - 74, width, 9, '#b48f68'));
  floor(sheet, foot, '#9a7148', { x: 0, y: foot - 260 });
  // The communion table at the end of the aisle.
  sheet.draw(
    rectangle(-86, foot - 66, 172, 66, '#5f412c'),
    rectangle(-98, foot - 76, 196, 13, '#f6f1e2'),
    path(`M-98 ${foot - 64} H98 L88 ${foot - 34} H-88Z`, '#e2dac6'),
    rectangle(-3, foot - 130, 6, 54, '#d8b262'),
    circle(0, foot - 136, 6, '#ffe9a8'),
  );
  const rows = 7;
  for (let row = 0; row < rows; row++) {
    const share = row / (rows - 1);
    // The exponent spaces the rows wider towards the viewer. The first stands at foot + 12 and the
    // last at height + 42, past the sheet's edge, so the front pew is cut off by it.
    const y = foot + 12 + share ** 1.7 * (height - foot + 30);
    const scale = 0.34 + share ** 1.35 * 1.15;
    // The half width of the aisle grows with the scale, from about 65 at the back to about 185 at
    // the front.
    const aisle = 104 * scale + 30;
    const tall = 128 * scale;
    const colour = mix('#6b4730', '#3c2519', share * 0.55);
    for (const side of [-1, 1]) {
      const inner = side * aisle;
      const outer = side * (width / 2 + 40);
      // On the left the outer end has the smaller x, so the start and length are worked out
      // without regard to side; a rectangle can't have a negative width.
      const from = Math.min(inner, outer);
      const long = Math.abs(outer - inner);
      sheet.draw(
        rectangle(
          from,
          y - tall,
          long,
          tall,
          sheet.down(y - tall, y, [mix(colour, '#ffdfae', 0.22), colour, mix(colour, '#0c0708', 0.5)]),
        ),
        rectangle(from, y - tall - 9 * scale, long, 13 * scale, mix(colour, '#ffdca6', 0.5)),
        path(
          `M${inner - side * 4 * scale} ${y + 12 * scale} V${y - tall - 14 * scale} q${side * 12 * scale} ${-26 * scale} ${side * 34 * scale} ${-10 * scale} V${y + 12 * scale}Z`,
          mix(colour, '#ffdca6', 0.16),
        ),
      );
      // Hymn books in the racks
      for (let book = 0; book < 7; book++)
        sheet.draw(
          rectangle(
            inner + side * (70 + book * 92) * scale,
            y - tall * 0.62,
            34 * scale,
            22 * scale,
            book % 3 ? '#6b3029' : '#3a4452',
          ),
        );
    }
  }
  // One patch for each window, spread a little wider than the windows and moved 150 to the right,
  // then leaning further right towards the viewer.
  const soft: Point[][] = windows.map(({ x }) => {
    const at = x * 1.1 + 150;
    return [
      { x: at, y: foot + 40 },
      { x: at + 120, y: foot + 40 },
      { x: at + 330, y: height },
      { x: at + 100, y: height },
    ];
  });
  sunlight(sheet, soft, '#ffedb8', 0.55, 9);
  shafts(sheet, windows, { x: 260, y: foot + 160 }, 104, '#fff0c2', 0.34);
  corners(sheet, 0.55);
  grain(sheet);
};
