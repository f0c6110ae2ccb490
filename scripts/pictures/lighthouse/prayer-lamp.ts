/*
 * Paints a burning oil lamp on a wooden sill before a rainy window at night. The layers run from
 * far to near: sky, town lights, rain, window bars, sill, lamp, flame and finally the glow over
 * everything. The lamp's x position steers the whole scene, since the window bars are spaced
 * around it and their warm edges face it. One random function supplies both the lights and the
 * rain.
 */
import { contact, corners, grain } from '@/scripts/pictures/kit/light';
import { boards } from '@/scripts/pictures/kit/room';
import { circle, type Drawing, line, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { chance, mix } from '@/server/chance';

export const draw: Drawing = sheet => {
  const { left, width, height } = sheet;
  const sill = height * 0.74;
  const x = sheet.between(60, 230);
  sheet.wash(sheet.down(0, sill, ['#0d1a2f', '#1a2e49', '#2a4360']));
  const random = chance('night town');
  for (let light = 0; light < 34; light++) {
    // Keeps the lights in a band 90 to 210 above the sill, like a distant town.
    const at = { x: random(left, sheet.right), y: sill - random(90, 210) };
    sheet.draw(
      circle(
        at.x,
        at.y,
        random(5, 15),
        mix('#f5b75a', '#ffe3a8', random()),
        `opacity="${random(0.18, 0.6).toFixed(2)}"`,
      ),
    );
  }
  const rain = Array.from({ length: 120 }, () => {
    const at = { x: random(left, sheet.right), y: random(0, sill) };
    return line(
      [at, { x: at.x + random(-1, 1), y: at.y + random(8, 46) }],
      '#cfe0ee',
      random(1, 3),
      `opacity="${random(0.08, 0.3).toFixed(2)}" stroke-linecap="round"`,
    );
  });
  // Drawn before the window bars, so the rain stays outside.
  sheet.draw(...rain);
  const frame = '#1c2029';
  const column = sheet.between(430, 560);
  // Starting two and a half columns to the left puts bars half a column either side of the lamp,
  // which therefore stands in the middle of a pane.
  for (let at = x - column * 2 - column / 2; at < sheet.right + 20; at += column)
    sheet.draw(
      rectangle(at - 13, 0, 26, sill, frame),
      rectangle(at + (at < x ? 9 : -13), 0, 4, sill, '#a8703a', 'opacity="0.7"'),
    );
  sheet.draw(
    rectangle(left, sill * 0.36 - 13, width, 26, frame),
    rectangle(left, sill * 0.36 + 9, width, 4, '#a8703a', 'opacity="0.6"'),
  );
  boards(sheet, { x: left, y: sill, width, height: height - sill }, '#4a3226', 3);
  // Only the height is used further on, to find the centre of the glow.
  const flame = { x, y: sill - 196 };
  // Laid over the boards: warm and bright under the lamp, fading to a dark tint 640 units away.
  sheet.draw(
    rectangle(
      left,
      sill,
      width,
      height - sill,
      sheet.glow({ x, y: sill + 10 }, 640, [
        ['#ffc46a', 0, 0.75],
        ['#e08a3a', 0.35, 0.28],
        ['#0a0b14', 1, 0.72],
      ]),
    ),
  );
  // The foot stands 66 below the back edge of the sill, so the lamp rests on the boards while its
  // glass rises in front of the window.
  const foot = sill + 66;
  const lamp = [
    path(
      `M${x - 104} ${foot} Q${x} ${foot + 26} ${x + 104} ${foot} L${x + 84} ${foot - 26} H${x - 84}Z`,
      '#7a5526',
    ),
    path(
      `M${x - 84} ${foot - 24} C${x - 118} ${foot - 70} ${x - 92} ${foot - 118} ${x - 34} ${foot - 126} H${x + 34} C${x + 92} ${foot - 118} ${x + 118} ${foot - 70} ${x + 84} ${foot - 24}Z`,
      sheet.ramp({ x: x - 100, y: foot - 126 }, { x: x + 60, y: foot }, ['#f4c877', '#c0873c', '#6a4320']),
    ),
    rectangle(x - 40, foot - 146, 80, 24, '#a97534', 'rx="5"'),
    path(
      `M${x - 44} ${foot - 144} C${x - 96} ${foot - 220} ${x - 78} ${foot - 290} ${x - 36} ${foot - 340} V${foot - 440} H${x + 36} V${foot - 340} C${x + 78} ${foot - 290} ${x + 96} ${foot - 220} ${x + 44} ${foot - 144}Z`,
      '#ffe6b0',
      'fill-opacity="0.14" stroke="#ffe3ad" stroke-opacity="0.55" stroke-width="4"',
    ),
    path(
      `M${x - 62} ${foot - 240} Q${x - 60} ${foot - 290} ${x - 30} ${foot - 330}`,
      'none',
      'stroke="#fff6dc" stroke-width="8" stroke-linecap="round" opacity="0.6"',
    ),
  ].join('');
  contact(sheet, x, foot + 4, 240, 18, 0.7);
  sheet.draw(lamp);
  // Lies at sill - 146, close to the middle of the flame, which spans sill - 216 to sill - 86.
  const heart = { x, y: flame.y + 50 };
  sheet.draw(
    path(
      `M${x - 24} ${foot - 152} C${x - 44} ${foot - 200} ${x - 14} ${foot - 232} ${x} ${foot - 282} C${x + 14} ${foot - 232} ${x + 44} ${foot - 200} ${x + 24} ${foot - 152}Z`,
      sheet.down(foot - 282, foot - 150, ['#fff7dc', '#ffe08a', '#f08a2c']),
    ),
  );
  // Three circles of growing size and falling strength build up the glow. Each fades to nothing at
  // its own radius, so no rim shows, and screen blending lets them only brighten what is already
  // drawn. They must therefore follow the lamp and the flame.
  for (const [radius, strength] of [
    [130, 0.8],
    [420, 0.5],
    [820, 0.3],
  ] as const) {
    sheet.draw(
      circle(
        heart.x,
        heart.y,
        radius,
        sheet.glow(heart, radius, [
          ['#ffd58a', 0, strength],
          ['#ff9f45', 0.45, strength * 0.3],
          ['#ff9f45', 1, 0],
        ]),
        'style="mix-blend-mode:screen"',
      ),
    );
  }
  corners(sheet, 0.45);
  grain(sheet);
};
