/*
 * Furnishes a brick-walled room with a sofa and a table hockey game under two strings of lamps.
 * The line foot, where wall and floor meet, carries both pieces of furniture. The sofa is drawn in
 * coordinates of its own and moved into place as a group, while the rink is placed directly on the
 * sheet and takes its width from one measure. The lamps come after the furniture because their
 * glow is blended with what is already there.
 */
import { contact, corners, grain } from '@/scripts/pictures/kit/light';
import { bricks, floor } from '@/scripts/pictures/kit/room';
import { circle, type Drawing, group, line, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { mix } from '@/server/chance';

export const draw: Drawing = sheet => {
  const { left, width, height } = sheet;
  const foot = height * 0.68;
  bricks(sheet, { x: left, y: 0, width, height: foot }, '#7c4a3c', 70);
  // Lays the evening light over the bricks: a warm centre near the top that thins out at 0.4 of
  // the radius and gives way to a dark tone at the rim. It ends at foot, so the floor keeps its
  // own colours.
  sheet.draw(
    rectangle(
      left,
      0,
      width,
      foot,
      sheet.glow({ x: 0, y: 170 }, width * 0.62, [
        ['#ffc880', 0, 0.4],
        ['#ffb060', 0.4, 0.14],
        ['#0d0a18', 1, 0.7],
      ]),
    ),
  );
  floor(sheet, foot, '#5a5558', { x: 0, y: foot - 260 }, 7);
  const sofa = { x: sheet.between(-190, -320), y: foot + 96 };
  const cloth = '#2f6a70';
  contact(sheet, sofa.x, sofa.y + 10, 700, 34, 0.7);
  // The origin is a point at the sofa's base, and upward measures are negative. Later shapes cover
  // earlier ones: the arms reach in to 276 while the seat runs out to 290, so they must follow it
  // to hide its ends. Cushion and blanket come last because they lie on top.
  sheet.draw(
    group(
      `transform="translate(${sofa.x} ${sofa.y})"`,
      ...[-280, 262].map(at => rectangle(at, -20, 20, 34, '#2a1a14')),
      path(
        'M-286 -250 Q0 -276 286 -250 Q300 -150 290 -60 H-290 Q-300 -150 -286 -250Z',
        sheet.down(-0, 0, [mix(cloth, '#ffd9a0', 0.2), cloth]),
      ),
      path('M-286 -250 Q0 -276 286 -250 L284 -226 Q0 -250 -284 -226Z', mix(cloth, '#ffd9a0', 0.4)),
      ...[-136, 136].map(at =>
        path(
          `M${at - 128} -134 Q${at} -148 ${at + 128} -134 Q${at + 134} -92 ${at + 128} -62 H${at - 128} Q${at - 134} -92 ${at - 128} -134Z`,
          mix(cloth, '#ffd9a0', 0.24),
        ),
      ),
      ...[-136, 136].map(at => circle(at, -194, 6, mix(cloth, '#0c1418', 0.4))),
      rectangle(-290, -66, 580, 54, mix(cloth, '#0c1418', 0.25), 'rx="10"'),
      path('M-350 -176 Q-312 -206 -276 -176 V-10 H-346Z', mix(cloth, '#ffd9a0', 0.14)),
      path('M350 -176 Q312 -206 276 -176 V-10 H346Z', mix(cloth, '#0c1418', 0.2)),
      group(
        'transform="rotate(-16 -190 -150)"',
        rectangle(-246, -210, 112, 104, '#d9953a', 'rx="20"'),
        ...[0, 1, 2].map(stripe => rectangle(-230 + stripe * 32, -210, 12, 104, '#f3e4c4')),
      ),
      path('M120 -262 Q210 -284 282 -252 L270 -110 Q240 -70 196 -104 L140 -120Z', '#b2482f'),
      ...[150, 190, 230].map(at =>
        line(
          [
            { x: at, y: -266 },
            { x: at + 6, y: -106 },
          ],
          '#e9c9a0',
          6,
          'opacity="0.8"',
        ),
      ),
    ),
  );
  // Table hockey: a small rink on legs.
  const rink = { x: sheet.between(318, 420), y: foot + 60 };
  // Half the width of the playing surface. Lines, players, rods and legs are placed as shares of
  // it, so they spread with the table, while the heights stay fixed.
  const half = sheet.between(150, 260);
  contact(sheet, rink.x, rink.y + 190, half * 2.2, 26, 0.6);
  // The legs begin at rink.y and are drawn first, so the case, which reaches 32 lower, hides their
  // tops.
  for (const side of [-1, 1])
    sheet.draw(rectangle(rink.x + side * half * 0.86 - 10, rink.y, 20, 190, '#3a2a24'));
  // The far edge is 0.84 of half to either side and the near edge slightly more than half, which
  // tips the surface into perspective. The blue lines follow suit: with half at 200, the line at
  // 0.4 runs from 67.2 at the back to 80 at the front. The outline is repeated at the end as a
  // stroke, to cover the ends of the lines.
  sheet.draw(
    rectangle(rink.x - half - 22, rink.y - 30, half * 2 + 44, 62, '#8a5a36', 'rx="10"'),
    path(
      `M${rink.x - half * 0.84} ${rink.y - 118} H${rink.x + half * 0.84} L${rink.x + half + 10} ${rink.y - 28} H${rink.x - half - 10}Z`,
      '#eef2ee',
    ),
    line(
      [
        { x: rink.x, y: rink.y - 118 },
        { x: rink.x, y: rink.y - 28 },
      ],
      '#c8452f',
      5,
    ),
    ...[-0.4, 0.4].map(at =>
      line(
        [
          { x: rink.x + half * at * 0.84, y: rink.y - 118 },
          { x: rink.x + half * at, y: rink.y - 28 },
        ],
        '#2f6aa0',
        5,
      ),
    ),
    `<ellipse cx="${rink.x}" cy="${rink.y - 72}" rx="42" ry="17" fill="none" stroke="#2f6aa0" stroke-width="4"/>`,
    path(
      `M${rink.x - half * 0.84} ${rink.y - 118} H${rink.x + half * 0.84} L${rink.x + half + 10} ${rink.y - 28} H${rink.x - half - 10}Z`,
      'none',
      'stroke="#b98452" stroke-width="12" stroke-linejoin="round"',
    ),
  );
  // Share of half across the table, height relative to rink.y, and colour. The heights must stay
  // between -118 and -28 to keep the feet on the ice. Where two players stand close, the farther
  // one is listed first, as -96 before -46, so the nearer one covers it.
  const skaters: [number, number, string][] = [
    [-0.6, -64, '#c8452f'],
    [-0.26, -96, '#c8452f'],
    [-0.2, -46, '#c8452f'],
    [0.22, -90, '#274a78'],
    [0.34, -50, '#274a78'],
    [0.62, -76, '#274a78'],
  ];
  for (const [at, up, colour] of skaters)
    sheet.draw(
      path(`M${rink.x + half * at - 10} ${rink.y + up} l4 -36 h12 l4 36Z`, colour),
      line(
        [
          { x: rink.x + half * at + 6, y: rink.y + up - 18 },
          { x: rink.x + half * at + 26, y: rink.y + up },
        ],
        '#d9a860',
        4,
      ),
    );
  // The grip starts 8 above the end of its rod and is drawn after it, so no gap shows between
  // them.
  for (const at of [-0.6, -0.2, 0.2, 0.6])
    sheet.draw(
      rectangle(rink.x + half * at - 3, rink.y - 10, 6, 66, '#c9ced0'),
      rectangle(rink.x + half * at - 8, rink.y + 48, 16, 28, '#20242a', 'rx="5"'),
    );
  for (const [from, dip] of [
    [66, 150],
    [10, 120],
  ] as const) {
    const bulbs = Math.round(width / 92);
    // Turns a share of the width into a point on the string. The sine is zero at 0, 0.5 and 1,
    // which gives two sags; the first string hangs from y 66 down to 216. The absolute value is
    // needed because a negative number raised to 0.8 is not a number.
    const at = (share: number) => ({
      x: left + width * share,
      y: from + dip * Math.abs(Math.sin(share * Math.PI * 2)) ** 0.8,
    });
    // The string uses the same function as the bulbs, so they hang exactly on it.
    sheet.draw(
      line(
        Array.from({ length: 81 }, (_, index) => at(index / 80)),
        '#1d1518',
        4,
      ),
    );
    // The count is inclusive, so one more lamp falls half a spacing beyond the right end. With
    // about 92 between lamps that is some 46 units, and its glow of radius 86 still reaches back
    // into the picture.
    for (let bulb = 0; bulb <= bulbs; bulb++) {
      const { x, y } = at((bulb + 0.5) / bulbs);
      sheet.draw(
        circle(
          x,
          y + 12,
          86,
          sheet.glow({ x, y: y + 12 }, 86, [
            ['#ffdc90', 0, 0.75],
            ['#ffab4a', 0.3, 0.25],
            ['#ffab4a', 1, 0],
          ]),
          'style="mix-blend-mode:screen"',
        ),
        rectangle(x - 4, y, 8, 9, '#1d1518'),
        `<ellipse cx="${x}" cy="${y + 17}" rx="9" ry="12" fill="#fff2c6"/>`,
      );
    }
  }
  corners(sheet, 0.5);
  grain(sheet);
};
