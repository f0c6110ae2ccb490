/*
 * Paints a boarded net loft on a quay at dusk, with its windows and open door throwing light on
 * the cobbles. Heights are measured from ground, the line where house and quay meet, and places
 * along the house from x and width. The bay, boat and quay come first. The walls are collected and
 * go through inLight as one piece; windows, door and hoist are painted afterwards, so it does not
 * act on them.
 */
import { lobsterBoat } from '@/scripts/pictures/kit/harbour';
import { clouds, hills, type Light, land, sky } from '@/scripts/pictures/kit/land';
import { corners, grain, inLight } from '@/scripts/pictures/kit/light';
import { boards } from '@/scripts/pictures/kit/room';
import { circle, type Drawing, group, line, path, rectangle, shape } from '@/scripts/pictures/kit/sheet';
import { afloat, water } from '@/scripts/pictures/kit/water';
import { chance, mix } from '@/server/chance';

export const draw: Drawing = sheet => {
  const ground = sheet.height * 0.8;
  const light: Light = {
    sky: ['#15233d', '#2b4163', '#6b6f8a', '#c98f7c'],
    air: '#56607a',
    sun: '#ffb886',
    from: { x: sheet.right - 60, y: ground - 200 },
  };
  sky(sheet, light, ground);
  clouds(sheet, ground, '#c98a86', 0.5, 52, 0.55);
  const x = sheet.between(-390, -520);
  const width = sheet.between(700, 820);
  const eaves = ground - 350;
  const peak = ground - 620;
  const shingle = '#6f5f55';
  // The far waterline stands 96 above the quay's edge, and the quay's rectangle later covers what
  // reaches below.
  const bay = ground - 96;
  land(sheet, hills('across the bay', bay - 26, 26, 380), {
    colour: '#27344f',
    light,
    distance: 0.4,
    relief: 0.3,
    foot: bay,
  });
  water(sheet, bay, light, ['#a5808a', '#4c5673', '#26324d'], '', 0.6);
  afloat(
    sheet,
    lobsterBoat(sheet.between(410, 590), ground - 34, 330, -1, '#27435a', '#d9d2c6', '#ffcf80'),
    ground - 26,
    '#b5a9bd',
    light,
    0.12,
  );
  sheet.draw(rectangle(sheet.left, ground - 4, sheet.width, sheet.height, '#141c2c'));
  const wallTop = { left: x, right: x + width };
  const body = sheet.collect(() => {
    // The gable wall takes 0.64 of the width, with its peak in the middle at 0.32; the side wall
    // gets the other 0.36 and stops at the eaves. At a width of 700 that is 448 and 252. The
    // boards come as a rectangle up to the peak, so this outline also cuts off their upper
    // corners.
    const gable = [
      { x: x, y: ground },
      { x, y: eaves },
      { x: x + width * 0.32, y: peak },
      { x: x + width * 0.64, y: eaves },
      { x: x + width * 0.64, y: ground },
    ];
    const clip = sheet.define('clipPath', '', shape(gable, '#000'));
    const planks = sheet.collect(() =>
      boards(sheet, { x, y: peak, width: width * 0.64, height: ground - peak }, shingle, 26, false, 0.5),
    );
    const side = sheet.collect(() =>
      boards(
        sheet,
        { x: x + width * 0.64, y: eaves, width: width * 0.36, height: ground - eaves },
        '#8a6a58',
        15,
        false,
        0.5,
      ),
    );
    sheet.draw(side, group(`clip-path="${clip}"`, planks));
    sheet.draw(
      shape(
        [
          { x: x + width * 0.32, y: peak - 16 },
          { x: x + width * 0.72, y: peak + 4 },
          { x: wallTop.right + 30, y: eaves + 12 },
          { x: x + width * 0.655, y: eaves + 16 },
        ],
        sheet.down(peak, eaves, ['#3b3f4d', '#5f5158']),
      ),
    );
    // A stroke 20 thick, drawn last, covers the joint between gable and roof.
    sheet.draw(
      line(
        [
          { x: x - 22, y: eaves + 18 },
          { x: x + width * 0.32, y: peak - 12 },
          { x: x + width * 0.66, y: eaves + 20 },
        ],
        '#2a2e3b',
        20,
      ),
    );
  });
  inLight(sheet, body, '#a9aac2', light, 0.02, 4);
  // The halo goes first, so that frame and pane stay crisp on top of it. The frame stands out 9 on
  // each side, which counts when windows are set close together.
  const glow = (left: number, top: number, w: number, h: number) => {
    const pane = sheet.down(top, top + h, ['#ffd98c', '#ffb95a']);
    const centre = { x: left + w / 2, y: top + h / 2 };
    sheet.draw(
      circle(
        centre.x,
        centre.y,
        w * 2.2,
        sheet.glow(centre, w * 2.2, [
          ['#ffb45e', 0, 0.5],
          ['#ffb45e', 0.4, 0.14],
          ['#ffb45e', 1, 0],
        ]),
        'style="mix-blend-mode:screen"',
      ),
      rectangle(left - 9, top - 9, w + 18, h + 18, '#2c2a30'),
      rectangle(left, top, w, h, pane),
      rectangle(left + w / 2 - 3, top, 6, h, '#3a2c28'),
      rectangle(left, top + h * 0.45, w, 6, '#3a2c28'),
    );
  };
  for (const at of [0.08, 0.245, 0.41]) glow(x + width * at, ground - 210, 74, 108);
  // Taking off half its width of 80 centres it under the peak.
  glow(x + width * 0.32 - 40, eaves - 78, 80, 96);
  for (const at of [0.7, 0.84]) glow(x + width * at, ground - 210, 66, 108);
  // The hoist over the loft door, the open door below.
  const door = x + width * 0.545;
  // There is little room beside the door: at a width of 700 the third window's frame ends 370 from
  // the house's left edge, and the door's frame begins at 373.5.
  sheet.draw(
    rectangle(x + width * 0.32 - 6, peak - 46, 12, 60, '#1e222d'),
    rectangle(x + width * 0.32 - 6, peak - 46, 90, 10, '#1e222d'),
    line(
      [
        { x: x + width * 0.32 + 76, y: peak - 40 },
        { x: x + width * 0.32 + 76, y: peak + 74 },
      ],
      '#1e222d',
      4,
    ),
    circle(x + width * 0.32 + 76, peak + 82, 9, 'none', 'stroke="#1e222d" stroke-width="5"'),
    rectangle(door - 8, ground - 208, 76, 208, '#2c2a30'),
    rectangle(door, ground - 200, 60, 200, sheet.down(ground - 200, ground, ['#ffd288', '#ffe5ae'])),
  );
  const random = chance('cobbles');
  const stones: string[] = [];
  for (let row = 0; row < 9; row++) {
    // Rows lie further apart as they come nearer: 0, 7.4, 19.6 and so on to 193.6 below ground. A
    // stone's height, 8 plus 5 for each row, is a little more than the step to the next row, so no
    // gap opens between rows.
    const y = ground + row * row * 2.4 + row * 5;
    const size = 26 + row * 10;
    for (let at = sheet.left - random(0, size); at < sheet.right; at += size + 4)
      stones.push(
        rectangle(at, y, size, 8 + row * 5, mix('#3a4254', '#59607a', random()), `rx="${3 + row}"`),
      );
  }
  inLight(sheet, stones.join(''), '#c2bdd0', light, 0, 4);
  const soft = sheet.filter('<feGaussianBlur stdDeviation="12"/>');
  for (const [from, to] of [
    [door, door + 60],
    [x + width * 0.08, x + width * 0.18],
    [x + width * 0.245, x + width * 0.34],
    [x + width * 0.41, x + width * 0.5],
  ] as const) {
    // The door is recognised by its own x and gets a stronger spill than the windows. The light
    // lies over the cobbles, so they must be painted before it.
    const spill = sheet.down(ground, sheet.height, [
      ['#ffc877', 0, from === door ? 0.85 : 0.4],
      ['#ffc877', 1, 0],
    ]);
    sheet.draw(
      shape(
        [
          { x: from, y: ground },
          { x: to, y: ground },
          { x: to + 110, y: sheet.height },
          { x: from - 70, y: sheet.height },
        ],
        spill,
        `filter="${soft}" style="mix-blend-mode:overlay"`,
      ),
    );
  }
  // Buoys along the wall, a bollard before the water.
  const buoys = [0, 1, 2, 3, 4].map(at => {
    // The buoys end about 244 above ground and so clear the frames of the lower windows, which
    // reach up to 219.
    const left = x + width * 0.11 + at * 26;
    return (
      path(
        `M${left} ${ground - 300} q11 -8 22 0 v48 q-11 16 -22 0Z`,
        ['#d0533a', '#e6b04a', '#e9e2d2', '#4f7f92', '#d0533a'][at]!,
      ) + rectangle(left + 9, ground - 326, 4, 26, '#cbbfa6')
    );
  });
  if (sheet.hasSides) inLight(sheet, buoys.join(''), '#b0b0c8', light, 0, 1);
  corners(sheet, 0.4);
  grain(sheet);
};
