/*
 * Paints a laptop and a mug on a table before a window, with water and far lights in the night
 * outside. The view is drawn by a callback handed to window, and the screen's picture is collected
 * and clipped before it goes into the lid. Edge is the line where wall and table meet, and the
 * laptop's x and y place the screen, the glow and the mug. Work goes from far to near.
 */
import { hills, type Light, land, sky } from '@/scripts/pictures/kit/land';
import { contact, corners, grain, rounded } from '@/scripts/pictures/kit/light';
import { boards, plaster, window } from '@/scripts/pictures/kit/room';
import { circle, type Drawing, group, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { water } from '@/scripts/pictures/kit/water';
import { chance } from '@/server/chance';

export const draw: Drawing = sheet => {
  const { left, width, height } = sheet;
  const edge = height * 0.68;
  const night: Light = {
    sky: ['#0d1830', '#1b2f4e', '#36506e'],
    air: '#34496a',
    sun: '#f3c98a',
    from: { x: 900, y: 400 },
  };
  plaster(
    sheet,
    { x: left, y: 0, width, height: edge },
    '#2c3346',
    { x: sheet.between(-60, -200), y: edge },
    '#8fb4c8',
  );
  const pane = {
    x: sheet.between(-330, -40),
    y: 70,
    width: sheet.between(660, 780),
    height: edge - 190,
    columns: 3,
    rows: 2,
    frame: '#56607a',
  };
  // Repeats the pane's 70 and edge - 190 to put the waterline 0.62 of the way down the glass. If
  // the pane moves, this must follow.
  const horizon = 70 + (edge - 190) * 0.62;
  window(sheet, pane, () => {
    sky(sheet, night, horizon);
    const random = chance('far lights');
    land(sheet, hills('night hill', horizon - 50, 30, 260), {
      colour: '#13203a',
      light: night,
      distance: 0.1,
      relief: 0,
      foot: horizon,
    });
    // Chosen before the water but drawn after it, since the reflections lie on its surface.
    const lights = Array.from({ length: 38 }, () => ({
      x: pane.x + random(0, pane.width),
      up: random(2, 52),
      size: random(1.8, 4.6),
      colour: random() < 0.8 ? '#ffcf7d' : '#ff9a6a',
    }));
    water(sheet, horizon, { ...night, sun: '#5a7696' }, ['#2b4463', '#132540'], '', 0.8);
    for (const { x, up, size, colour } of lights) {
      sheet.draw(
        circle(x, horizon - up, size * 4, colour, 'opacity="0.14"'),
        circle(x, horizon - up, size, colour),
      );
      // Only lights less than 26 above the waterline get a reflection. A larger light gives a
      // longer streak: size 2 makes 72, size 4 makes 104. The colour is gone 110 below the
      // waterline.
      if (up < 26)
        sheet.draw(
          rectangle(
            x - size * 0.7,
            horizon + 4,
            size * 1.4,
            40 + size * 16,
            sheet.down(horizon, horizon + 110, [
              [colour, 0, 0.7],
              [colour, 1, 0],
            ]),
          ),
        );
    }
  });
  boards(sheet, { x: left, y: edge, width, height: height - edge }, '#5f4433', 4, true, 0.5);
  const x = sheet.between(-20, -230);
  const y = edge + 150;
  // One gradient does two jobs: it lays pale blue light near the laptop and darkens the table
  // further out with near-black at 0.72.
  sheet.draw(
    rectangle(
      left,
      edge,
      width,
      height - edge,
      sheet.glow({ x, y: edge + 110 }, 700, [
        ['#bfe2ee', 0, 0.5],
        ['#6f9fba', 0.4, 0.15],
        ['#070912', 1, 0.72],
      ]),
    ),
  );
  const half = 290;
  contact(sheet, x, y + 34, half * 2.3, 26, 0.6);
  // On the screen: the church's window with the light behind it, as the stream shows it before the start.
  const screen = { x: x - half + 16, y: y - 386, width: half * 2 - 32, height: 350 };
  // The picture is taller than the screen: its floor strip runs from 300 to 360, while the screen
  // is 350 high, so the clip trims the last 10.
  const hole = sheet.define(
    'clipPath',
    '',
    rectangle(screen.x, screen.y, screen.width, screen.height, '#000'),
  );
  const shown = sheet.collect(() => {
    sheet.draw(
      rectangle(
        screen.x,
        screen.y,
        screen.width,
        screen.height,
        sheet.down(screen.y, screen.y + 350, ['#29466a', '#e0a070']),
      ),
    );
    const middle = x;
    const base = screen.y + 300;
    // Straight sides of 170 and a half circle of radius 42 make 212, the height of the bar down
    // the middle.
    for (const at of [-150, 0, 150])
      sheet.draw(
        path(`M${middle + at - 42} ${base} v-170 a42 42 0 0 1 84 0 v170Z`, '#fff1c6'),
        rectangle(middle + at - 2, base - 212, 4, 212, '#c98a5c'),
        rectangle(middle + at - 42, base - 120, 84, 4, '#c98a5c'),
      );
    sheet.draw(
      rectangle(screen.x, base, screen.width, 60, '#3a2430'),
      rectangle(screen.x + 18, screen.y + 18, 78, 26, '#cf4a2c', 'rx="5"'),
      circle(screen.x + 36, screen.y + 31, 5, '#fff'),
      rectangle(screen.x + 50, screen.y + 28, 34, 6, '#fff'),
    );
  });
  // The lid shows 16 on either side of the picture. Each row of keys starts 10 further left and is
  // 20 wider than the one behind, following the base, which spreads by 52 a side. The glow comes
  // last, so that it spills over the whole laptop.
  sheet.draw(
    rectangle(x - half, y - 404, half * 2, 392, '#11141b', 'rx="16"'),
    group(`clip-path="${hole}"`, shown),
    path(
      `M${x - half} ${y - 14} H${x + half} L${x + half + 52} ${y + 36} H${x - half - 52}Z`,
      sheet.down(y - 14, y + 36, ['#3b4250', '#7d8796']),
    ),
    rectangle(x - half - 52, y + 35, half * 2 + 104, 11, '#2a2f3a', 'rx="5"'),
    ...[0, 1, 2].map(row =>
      rectangle(
        x - half + 24 - row * 10,
        y - 6 + row * 11,
        half * 2 - 48 + row * 20,
        7,
        '#171b22',
        'opacity="0.8"',
      ),
    ),
    circle(
      x,
      y - 200,
      640,
      sheet.glow({ x, y: y - 200 }, 640, [
        ['#ffdcae', 0, 0.3],
        ['#9cc3dc', 0.4, 0.14],
        ['#9cc3dc', 1, 0],
      ]),
      'style="mix-blend-mode:screen"',
    ),
  );
  const mug = { x: x + half + 118, y: y + 74 };
  contact(sheet, mug.x + 6, mug.y + 2, 130, 13, 0.6);
  // The handle goes first, so that its ends, 44 from the mug's middle, vanish behind the body's
  // edge at 50.
  sheet.draw(
    path(`M${mug.x + 44} ${mug.y - 92} q58 4 0 62`, 'none', 'stroke="#c9563a" stroke-width="14"'),
    path(
      `M${mug.x - 50} ${mug.y - 116} V${mug.y - 12} Q${mug.x} ${mug.y + 16} ${mug.x + 50} ${mug.y - 12} V${mug.y - 116}Z`,
      rounded(sheet, '#c9563a', mug.x, 50),
    ),
    `<ellipse cx="${mug.x}" cy="${mug.y - 116}" rx="50" ry="13" fill="#e58a6a"/><ellipse cx="${mug.x}" cy="${mug.y - 114}" rx="42" ry="9" fill="#2c1611"/>`,
  );
  corners(sheet, 0.5);
  grain(sheet);
};
