/*
 * Sets a steaming pot and a stack of bowls on a stove in front of a tiled wall, with ladles on a
 * rail when the sheet has sides. The value edge, where wall and stove meet, is the base from which
 * tiles, knobs, pot and bowls are measured. The picture is built from back to front, so the order
 * of the draw calls decides what covers what.
 */
import { contact, corners, grain, rounded, steam } from '@/scripts/pictures/kit/light';
import { plaster } from '@/scripts/pictures/kit/room';
import { circle, type Drawing, group, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { mix } from '@/server/chance';

export const draw: Drawing = sheet => {
  const edge = sheet.height * 0.66;
  const { left, width, height } = sheet;
  plaster(sheet, { x: left, y: 0, width, height: edge }, '#a9b7ae', { x: left, y: 200 });
  const tile = 104;
  // The uprights are as tall as four tiles, matching the four horizontal lines that follow, so
  // both loops must agree on that number.
  for (let x = left; x < sheet.right; x += tile)
    sheet.draw(rectangle(x, edge - tile * 4, 4, tile * 4, '#f2f3ea', 'opacity="0.5"'));
  for (let row = 1; row <= 4; row++)
    sheet.draw(rectangle(left, edge - tile * row, width, 4, '#f2f3ea', 'opacity="0.5"'));
  sheet.draw(
    rectangle(
      left,
      edge - 6,
      width,
      height - edge + 6,
      sheet.down(edge, height, ['#4a4f55', '#2b2f35', '#1d2026']),
    ),
    rectangle(left, edge - 6, width, 12, '#8c959b'),
  );
  const x = sheet.between(-150, -270);
  const pot = { r: sheet.between(260, 280), top: edge - sheet.between(350, 360) };
  // Returns the markup of a knob without drawing it. The lighter disc is smaller and sits 3 left
  // and 4 up, which leaves a dark rim at the lower right.
  const knob = (at: number) =>
    circle(at, edge + 110, 34, '#15171b') +
    circle(at - 3, edge + 106, 28, '#596067') +
    rectangle(at - 5, edge + 82, 9, 28, '#e8e2d2');
  for (let at = x - 260; at <= x + 280; at += 180) sheet.draw(knob(at));
  sheet.draw(rectangle(x - pot.r - 30, edge - 22, pot.r * 2 + 60, 16, '#17191d'));
  // The order of the parts matters: the rim ellipse hides the flat top of the pot's wall, and the
  // soup is 16 narrower at each end so that a pale rim stays visible. The spoon comes last and,
  // before it is tilted, dips 10 below the centre of the rim.
  const body = [
    path(
      `M${x - pot.r} ${pot.top} V${edge - 60} Q${x - pot.r} ${edge - 20} ${x - pot.r + 44} ${edge - 20} H${x + pot.r - 44} Q${x + pot.r} ${edge - 20} ${x + pot.r} ${edge - 60} V${pot.top}Z`,
      rounded(sheet, '#9aa3a8', x, pot.r, 0.7),
    ),
    path(
      `M${x - pot.r} ${pot.top + 90} h-62 v60 h62 M${x + pot.r} ${pot.top + 90} h62 v60 h-62`,
      'none',
      'stroke="#5d666c" stroke-width="22" stroke-linejoin="round"',
    ),
    `<ellipse cx="${x}" cy="${pot.top}" rx="${pot.r}" ry="44" fill="#c9d0d2"/><ellipse cx="${x}" cy="${pot.top + 4}" rx="${pot.r - 16}" ry="34" fill="#8f3d1d"/>`,
    `<ellipse cx="${x - 50}" cy="${pot.top + 12}" rx="${pot.r * 0.6}" ry="16" fill="#cf6a2c"/>`,
    ...[-150, -70, 30, 120].map(
      (at, index) =>
        `<ellipse cx="${x + at}" cy="${pot.top + 8 + (index % 2) * 12}" rx="20" ry="7" fill="${index % 2 ? '#f0b253' : '#7f8f3a'}"/>`,
    ),
    group(
      `transform="rotate(24 ${x + 120} ${pot.top})"`,
      rectangle(
        x + 112,
        pot.top - 330,
        20,
        340,
        sheet.ramp({ x: x + 112, y: 0 }, { x: x + 132, y: 0 }, ['#d29b62', '#7d4d28']),
        'rx="10"',
      ),
    ),
  ].join('');
  sheet.draw(body);
  // Drawn after the pot, so the steam passes in front of the rim and the spoon.
  steam(sheet, x - 20, pot.top - 10, pot.top + 60, 330, 1);
  const stack = sheet.between(310, 330);
  const colours = ['#e9e2d0', '#4f7f8c', '#e9e2d0', '#c4593a', '#e9e2d0', '#e3b04c', '#4f7f8c', '#e9e2d0'];
  contact(sheet, stack, edge - 2, 250, 14);
  // The first colour is the bottom bowl. Each next one sits 38 higher although a bowl is 62 tall,
  // so it covers the upper 24 of the one below; the eighth rim ends up 344 above the edge.
  colours.forEach((colour, index) => {
    const y = edge - 16 - index * 38;
    // The sideways shift depends on the index alone and stays within 6 units, so the stack looks
    // uneven but keeps its shape from one drawing to the next.
    const lean = Math.sin(index * 2.1) * 6;
    sheet.draw(
      path(
        `M${stack - 128 + lean} ${y - 62} Q${stack - 112 + lean} ${y} ${stack - 54 + lean} ${y} H${stack + 54 + lean} Q${stack + 112 + lean} ${y} ${stack + 128 + lean} ${y - 62}Z`,
        rounded(sheet, colour, stack + lean, 128, 0.4),
      ),
      `<ellipse cx="${stack + lean}" cy="${y - 62}" rx="128" ry="15" fill="${mix(colour, '#2a2a30', index === colours.length - 1 ? 0.3 : 0.5)}" stroke="${mix(colour, '#ffffff', 0.4)}" stroke-width="5"/>`,
    );
  });
  if (sheet.hasSides) {
    const ladle = stack + 300;
    sheet.draw(rectangle(ladle - 130, 150, 400, 14, '#59636a'));
    for (const [at, tall] of [
      [0, 260],
      [110, 210],
      [220, 280],
    ] as const) {
      // The handle is 12 wide from ladle - 90, so its centre is ladle - 84. The cup and its
      // shading use that same centre and have to move with it.
      sheet.draw(
        rectangle(ladle - 90 + at, 156, 12, tall, '#d7dcdc'),
        path(
          `M${ladle - 128 + at} ${156 + tall} h88 q-4 62 -44 62 t-44 -62Z`,
          rounded(sheet, '#aab3b7', ladle - 84 + at, 44, 0.7),
        ),
      );
    }
  }
  corners(sheet, 0.4);
  grain(sheet);
};
