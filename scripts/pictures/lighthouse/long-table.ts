/*
 * Paints a long dinner table that widens towards the viewer, in a boarded room under strings of
 * bulbs. Later markup covers earlier, so the work goes back to front: wall and windows, floor,
 * chairs, table top, runner, then the dishes row by row. The helper at turns a share of the
 * table's length into a row, a half-width and a size, so chairs and dishes shrink together. The
 * table is centred on x = 0, so the two sides differ by a sign.
 */
import { corners, grain } from '@/scripts/pictures/kit/light';
import { boards, floor } from '@/scripts/pictures/kit/room';
import { circle, type Drawing, group, line, path, rectangle, shape } from '@/scripts/pictures/kit/sheet';
import { chance, mix } from '@/server/chance';

export const draw: Drawing = sheet => {
  const { left, width, height } = sheet;
  const foot = height * 0.46;
  boards(sheet, { x: left, y: 0, width, height: foot }, '#4d3d38', Math.round(width / 74), false, 0.5);
  const glassY = 120;
  for (const x of sheet.hasSides ? [-640, -330, 330, 640] : [-300, 300]) {
    sheet.draw(
      rectangle(x - 70, glassY, 140, 180, '#2a3d5c'),
      rectangle(x - 70, glassY + 120, 140, 60, '#566b86'),
      rectangle(x - 4, glassY, 8, 180, '#2c211e'),
      rectangle(x - 70, glassY + 84, 140, 8, '#2c211e'),
      path(
        `M${x - 80} ${glassY - 10} h160 v200 h-160Z M${x - 70} ${glassY} v180 h140 v-180Z`,
        '#2c211e',
        'fill-rule="evenodd"',
      ),
    );
  }
  floor(sheet, foot, '#5c4030', { x: 0, y: foot - 220 }, 14);
  const far = { y: foot + 6, half: 84 };
  const near = { y: height + 90, half: sheet.between(380, 470) };
  // Share runs from 0 at the far end to 1 at the near one. The power 1.75 bunches the far places
  // together: halfway along, 0.5 gives a depth of about 0.30 and a scale of about 0.49, while the
  // ends get 0.2 and 1.18. Row and half-width use the same depth, so things keep to the table's
  // straight edges.
  const at = (share: number) => {
    const depth = share ** 1.75;
    return {
      y: far.y + (near.y - far.y) * depth,
      half: far.half + (near.half - far.half) * depth,
      scale: 0.2 + depth * 0.98,
    };
  };
  // Chairs and dishes share one random sequence, so an extra call in the chair loop changes the
  // plates further down.
  const random = chance('dishes');
  const chairs = ['#b5533a', '#e0a840', '#4f7f86', '#d8ccb4', '#7a5238', '#6f8a5c', '#3c5672'];
  for (let place = 0; place < 8; place++) {
    const { y, half, scale } = at((place + 0.6) / 8);
    for (const side of [-1, 1]) {
      const colour = chairs[Math.floor(random(0, chairs.length))]!;
      // 78 beyond the table's edge, less half the chair's width of 118, leaves a gap of 19, all
      // times the scale.
      const x = side * (half + 78 * scale);
      const tall = (place % 3 === 1 ? 250 : 215) * scale;
      const wide = 118 * scale;
      const back = side < 0 ? mix(colour, '#1a1016', 0.12) : mix(colour, '#1a1016', 0.34);
      sheet.draw(
        rectangle(x - wide / 2, y - tall, 13 * scale, tall + 90 * scale, back),
        rectangle(x + wide / 2 - 13 * scale, y - tall, 13 * scale, tall + 90 * scale, back),
        ...(place % 2 ? [0.08, 0.3] : [0.05]).map(level =>
          rectangle(
            x - wide / 2,
            y - tall * (1 - level),
            wide,
            (place % 2 ? 26 : 70) * scale,
            mix(back, '#ffdba0', 0.12),
            `rx="${6 * scale}"`,
          ),
        ),
        rectangle(x - wide / 2, y - 14 * scale, wide, 20 * scale, mix(back, '#ffdba0', 0.2)),
      );
    }
  }
  const top = [
    { x: -far.half, y: far.y },
    { x: far.half, y: far.y },
    { x: near.half, y: near.y },
    { x: -near.half, y: near.y },
  ];
  const cloth = sheet.define('clipPath', '', shape(top, '#000'));
  // The boards come as a plain rectangle and are cut to the table's outline. They are collected
  // first, so that the shadow, the same outline a little wider and 16 lower, can go beneath them.
  const wood = sheet.collect(() =>
    boards(sheet, { x: left, y: far.y, width, height: near.y - far.y }, '#b5835a', 2, false, 0.3),
  );
  sheet.draw(
    shape(
      top.map(({ x, y }) => ({ x: x * 1.015, y: y + 16 })),
      '#1c100c',
      'opacity="0.6"',
    ),
    group(`clip-path="${cloth}"`, wood),
  );
  // Scaling x alone lets the cloth reach both ends of the table and narrow with it, to about 22
  // either side of the middle at the far end.
  const runner = 0.26;
  sheet.draw(
    shape(
      top.map(({ x, y }) => ({ x: x * runner, y })),
      '#e9dfca',
    ),
  );
  const plates = ['#f3ecdc', '#7fa4aa', '#e4b65c', '#f3ecdc', '#c5654a', '#dfe5df', '#9fb38a'];
  for (let place = 0; place < 8; place++) {
    const { y, half, scale } = at((place + 0.72) / 8);
    for (const side of [-1, 1]) {
      const x = side * half * 0.66;
      const colour = plates[Math.floor(random(0, plates.length))]!;
      const r = random(72, 84) * scale;
      sheet.draw(
        `<ellipse cx="${x + 5 * scale}" cy="${y + 7 * scale}" rx="${r * 1.03}" ry="${r * 0.4}" fill="#2a150e" opacity="0.4"/>`,
        `<ellipse cx="${x}" cy="${y}" rx="${r}" ry="${r * 0.38}" fill="${colour}"/>`,
        `<ellipse cx="${x}" cy="${y + 1.5 * scale}" rx="${r * 0.68}" ry="${r * 0.24}" fill="${mix(colour, '#4a3a34', 0.16)}"/>`,
        rectangle(
          x - side * r * 1.22 - 3 * scale,
          y - 24 * scale,
          7 * scale,
          52 * scale,
          '#dfe0da',
          'rx="2"',
        ),
      );
      const glass = { x: x - side * r * 0.95, y: y - 36 * scale };
      sheet.draw(
        path(
          `M${glass.x - 17 * scale} ${glass.y - 46 * scale} L${glass.x - 13 * scale} ${glass.y} H${glass.x + 13 * scale} L${glass.x + 17 * scale} ${glass.y - 46 * scale}Z`,
          '#e3eeea',
          'opacity="0.5"',
        ),
      );
    }
    const candle = -58 * scale;
    // Even places get a candle, odd ones a loaf, so the two take turns down the middle. The
    // flame's centre is 102 scaled units above the row, the candle's top 78.
    if (place % 2 === 0) {
      const flame = { x: 0, y: y + candle - 44 * scale };
      sheet.draw(
        rectangle(-11 * scale, y + candle - 20 * scale, 22 * scale, 74 * scale, '#f7efd8', 'rx="3"'),
        path(
          `M${-7 * scale} ${flame.y + 20 * scale} Q0 ${flame.y - 26 * scale} ${7 * scale} ${flame.y + 20 * scale}Z`,
          '#fff0b4',
        ),
      );
      // The gradient fades to nothing at the circle's own radius, so no rim shows.
      sheet.draw(
        circle(
          0,
          flame.y,
          170 * scale + 20,
          sheet.glow(flame, 170 * scale + 20, [
            ['#ffdf9a', 0, 0.85],
            ['#ffb255', 0.3, 0.3],
            ['#ffb255', 1, 0],
          ]),
          'style="mix-blend-mode:screen"',
        ),
      );
    } else {
      sheet.draw(
        `<ellipse cx="0" cy="${y}" rx="${52 * scale}" ry="${24 * scale}" fill="#7a4526"/><path d="M${-52 * scale} ${y} Q${-40 * scale} ${y - 62 * scale} 0 ${y - 62 * scale} T${52 * scale} ${y}Z" fill="#c98543"/><path d="M${-30 * scale} ${y - 30 * scale} Q0 ${y - 58 * scale} ${30 * scale} ${y - 30 * scale}" fill="none" stroke="#f2cf95" stroke-width="${8 * scale}"/>`,
      );
    }
  }
  // Bulbs on a wire from wall to wall
  for (const [from, dip, count] of [
    [60, 120, 15],
    [-20, 130, 11],
  ] as const) {
    sheet.draw(
      line(
        Array.from({ length: 61 }, (_, at) => ({
          x: left + (width * at) / 60,
          y: from + dip * 2.4 * (at / 60) * (1 - at / 60),
        })),
        '#191013',
        4,
      ),
    );
    // This is the wire's curve again, since 4 times 0.6 is 2.4; change one and the other must
    // follow, or the bulbs leave the wire. At the middle the first wire hangs at 60 + 72 = 132.
    // The upper limit is included, so a count of 15 gives 16 bulbs, with one at each edge.
    for (let bulb = 0; bulb <= count; bulb++) {
      const share = bulb / count;
      const x = left + width * share;
      const y = from + dip * 4 * share * (1 - share) * 0.6;
      sheet.draw(
        circle(
          x,
          y,
          52,
          sheet.glow({ x, y }, 52, [
            ['#ffdf9a', 0, 0.8],
            ['#ffb255', 0.3, 0.28],
            ['#ffb255', 1, 0],
          ]),
          'style="mix-blend-mode:screen"',
        ),
        circle(x, y, 7, '#fff3cf'),
      );
    }
  }
  sheet.wash(
    sheet.glow({ x: 0, y: height * 0.6 }, width * 0.55, [
      ['#ffbe6e', 0, 0.3],
      ['#ffbe6e', 1, 0],
    ]),
    'style="mix-blend-mode:soft-light"',
  );
  corners(sheet, 0.6);
  grain(sheet);
};
