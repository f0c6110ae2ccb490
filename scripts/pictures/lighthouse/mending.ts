/*
 * Lays out mending work seen from above: a jacket with a partly sewn patch, needle and thread, a
 * net with its wooden tool, and on sheets with sides a spool. Most pieces go through lay, which
 * paints a shadow just before the piece, so the order of calls is the order of stacking. The
 * jacket is placed from x, the patch from the jacket, and thread and needle from the patch.
 * Sunlight, corners and grain come last, over the finished pile.
 */
import { corners, grain, sunlight } from '@/scripts/pictures/kit/light';
import { boards } from '@/scripts/pictures/kit/room';
import { circle, type Drawing, group, path, rectangle } from '@/scripts/pictures/kit/sheet';

export const draw: Drawing = sheet => {
  const { left, right, width, height } = sheet;
  boards(sheet, { x: left, y: 0, width, height }, '#a88560', 6, true, 0.5);
  const wide = sheet.hasSides;
  // The matrix drops the piece's colours for one dark brown but keeps its alpha, so the shadow has
  // the shape of the piece.
  const soft = sheet.filter(
    '<feColorMatrix values="0 0 0 0 0.14  0 0 0 0 0.07  0 0 0 0 0.05  0 0 0 1 0"/><feGaussianBlur stdDeviation="9"/>',
  );
  // The shift sits outside the piece's own transform, so shadows fall the same way however a piece
  // is turned. The default of 16 moves the shadow 16 right and 19.2 down; a small value, such as 4
  // for the patch, makes a thing lie close to what is under it.
  const lay = (markup: string, away = 16) =>
    sheet.draw(
      group(`transform="translate(${away} ${away * 1.2})" filter="${soft}" opacity="0.55"`, markup),
      markup,
    );
  // The jacket: a sleeve and the front, waxed cotton, a patch on the elbow.
  const weave = sheet.filter(
    `<feTurbulence type="fractalNoise" baseFrequency="0.12" numOctaves="2" seed="3"/><feColorMatrix values="1.8 0 0 0 -0.4  1.8 0 0 0 -0.4  1.8 0 0 0 -0.4  0 0 0 0 0.28"/><feComposite in2="SourceAlpha" operator="in" result="weave"/><feBlend in="weave" in2="SourceGraphic" mode="soft-light"/>`,
  );
  const x = wide ? -60 : -30;
  const front = `M${left - 20} 90 Q${x - 340} 40 ${x - 120} 150 L${x + 30} 330 Q${x + 60} 640 ${x - 10} ${height + 30} H${left - 20}Z`;
  const sleeve = `M${x - 170} 130 C${x + 30} 120 ${x + 260} 260 ${x + 400} 470 L${x + 530} 760 Q${x + 460} 850 ${x + 330} 850 L${x + 170} 620 Q${x + 60} 470 ${x - 90} 430Z`;
  // Starts with the sleeve's own end curve, so the two meet without a gap; change them together.
  const cuff = `M${x + 530} 760 Q${x + 460} 850 ${x + 330} 850 L${x + 362} 900 Q${x + 490} 900 ${x + 566} 812Z`;
  lay(
    group(
      `filter="${weave}"`,
      path(front, sheet.ramp({ x: left, y: 0 }, { x: x + 60, y: height }, ['#56708a', '#3c556e', '#2b4059'])),
    ),
  );
  lay(
    group(
      `filter="${weave}"`,
      path(
        sleeve,
        sheet.ramp({ x: x - 100, y: 420 }, { x: x + 260, y: 200 }, ['#2f4862', '#4c6a86', '#62819a']),
      ),
      path(cuff, '#273a50'),
    ),
  );
  const folds = [
    `M${x - 60} 240 Q${x + 120} 280 ${x + 210} 420`,
    `M${x + 60} 210 Q${x + 200} 270 ${x + 300} 400`,
    `M${x - 250} 240 Q${x - 220} 560 ${x - 260} ${height}`,
  ];
  sheet.draw(
    ...folds.map(d =>
      path(d, 'none', 'stroke="#20344a" stroke-width="8" opacity="0.45" stroke-linecap="round"'),
    ),
  );
  // The buttons sit 90 below the listed values, the first at 340.
  for (const y of [250, 440, 630, 820])
    sheet.draw(
      circle(x - 40, y + 90, 19, '#d9c08c'),
      circle(x - 40, y + 90, 19, 'none', 'stroke="#8a6f44" stroke-width="3"'),
      ...[-5, 5].flatMap(a => [-5, 5].map(b => circle(x - 40 + a, y + 90 + b, 2.4, '#4d3a22'))),
    );
  const patch = { x: x + 225, y: 455 };
  const stitches: string[] = [];
  const half = 92;
  // Runs from -84 to 70 in eight steps, each with one stitch on every side of the patch. Starting
  // 9 before the edge, a stitch 19 long straddles it.
  for (let at = -half + 8; at < half; at += 22) {
    for (const side of [-1, 1])
      stitches.push(
        rectangle(at, side * half - 9, 5, 19, '#f5ead2', 'rx="2"'),
        rectangle(side * half - 9, at, 19, 5, '#f5ead2', 'rx="2"'),
      );
  }
  // Leaves 26 of 32 stitches. The four at 70 go, and at 48 the two on the lower and right sides,
  // so the seam stays open around one corner of the patch.
  stitches.splice(-6);
  lay(
    group(
      `transform="translate(${patch.x} ${patch.y}) rotate(38)"`,
      rectangle(-half, -half, half * 2, half * 2, '#c9583a', 'rx="9"'),
      ...[0, 1, 2, 3].map(at =>
        rectangle(-half, -half + 26 + at * 44, half * 2, 8, '#e9a06a', 'opacity="0.7"'),
      ),
      ...[0, 1, 2, 3].map(at =>
        rectangle(-half + 26 + at * 44, -half, 8, half * 2, '#8f3523', 'opacity="0.5"'),
      ),
      ...stitches,
    ),
    4,
  );
  // The thread runs to the needle.
  const needle = { x: patch.x + 120, y: patch.y - 250 };
  sheet.draw(
    path(
      `M${patch.x + 90} ${patch.y - 60} C${patch.x + 200} ${patch.y - 60} ${needle.x - 60} ${needle.y + 130} ${needle.x} ${needle.y}`,
      'none',
      'stroke="#f5ead2" stroke-width="4"',
    ),
  );
  lay(
    group(
      `transform="rotate(-38 ${needle.x} ${needle.y})"`,
      path(`M${needle.x - 4} ${needle.y - 8} h150 l34 6 l-34 6 h-150 q-8 -6 0 -12Z`, '#dfe3e4'),
      rectangle(needle.x + 4, needle.y - 4, 18, 4, '#5d656b'),
    ),
    5,
  );
  // The net comes in from the right with its wooden needle.
  const mesh = 74;
  const net: string[] = [];
  const from = wide ? sheet.between(280, 420) : 250;
  for (let row = 0; row < 8; row++) {
    for (let column = 0; column < 12; column++) {
      // Odd rows shift by half a mesh, and rows lie 0.52 of a mesh apart, just as deep as a loop
      // hangs, so loops start close to the knots of the row above. The 9 and the 7 set the net
      // askew.
      const at = {
        x: from + column * mesh + (row % 2 ? mesh / 2 : 0) + row * 9,
        y: -40 + row * mesh * 0.52 + column * 7,
      };
      if (at.x > right + 60 || at.y > 330 - (at.x < from + 90 ? 60 : 0)) continue;
      net.push(
        path(
          `M${at.x} ${at.y} q${mesh * 0.2} ${mesh * 0.32} ${mesh / 2} ${mesh * 0.52} q${mesh * 0.26} ${-mesh * 0.2} ${mesh / 2} ${-mesh * 0.52}`,
          'none',
          'stroke="#2f7f6c" stroke-width="6" stroke-linecap="round"',
        ),
        circle(at.x + mesh / 2, at.y + mesh * 0.52, 6, '#276a5a'),
      );
    }
  }
  // Joined into one piece, so that no loop casts its shadow on another loop.
  lay(net.join(''), 9);
  const tool = { x: wide ? 560 : 300, y: wide ? 600 : 120 };
  const shuttle = group(
    `transform="translate(${tool.x} ${tool.y}) rotate(${wide ? -28 : 66})"`,
    path('M-170 -34 H110 Q168 -30 196 0 Q168 30 110 34 H-170 L-142 0Z', '#d8a564'),
    path('M-10 -20 H100 Q132 -14 146 0 Q132 14 100 20 H-10Z', '#6f4a2a'),
    rectangle(-4, -5, 112, 10, '#d8a564', 'rx="5"'),
    ...Array.from({ length: 9 }, (_, turn) =>
      rectangle(-128 + turn * 13, -36, 9, 72, turn % 2 ? '#2f7f6c' : '#3b9480', 'rx="4"'),
    ),
  );
  lay(shuttle, 12);
  if (wide) {
    const spool = { x: 430, y: 790 };
    lay(
      group(
        `transform="translate(${spool.x + 180} ${spool.y - 10}) rotate(12)"`,
        rectangle(-62, -66, 124, 18, '#d9b480', 'rx="6"'),
        rectangle(-62, 48, 124, 18, '#b98d58', 'rx="6"'),
        rectangle(-46, -50, 92, 100, '#f1e6cc'),
        ...Array.from({ length: 10 }, (_, turn) => rectangle(-46, -48 + turn * 10, 92, 3, '#cbb98f')),
      ),
      12,
    );
  }
  // One four-cornered band of light from upper left to lower right. It has to follow the pieces to
  // fall across them.
  sunlight(
    sheet,
    [
      [
        { x: left, y: -20 },
        { x: left + 520, y: -20 },
        { x: right + 80, y: height },
        { x: right - 720, y: height },
      ],
    ],
    '#fff2cc',
    0.35,
    30,
  );
  corners(sheet, 0.45);
  grain(sheet);
};
