/*
 * Paints a boat under construction inside a shed, lit from an open doorway behind it. Layers are
 * laid from back to front: wall, doorway, floor and sunlight, then the ribs, the battens, the keel
 * and the shavings, with light shafts and finishing calls last. The doorway's measures also steer
 * the light on the floor and the shafts, so moving it moves them too. The rib loop records its
 * measures in a list, from which the battens later work out where they cross the ribs.
 */
import { corners, grain, shafts, sunlight } from '@/scripts/pictures/kit/light';
import { boards, floor } from '@/scripts/pictures/kit/room';
import { type Drawing, line, path, rectangle, shape } from '@/scripts/pictures/kit/sheet';
import { chance, mix } from '@/server/chance';

export const draw: Drawing = sheet => {
  const { left, width, height } = sheet;
  // The line where wall meets floor; the doorway, the floor and the boat are measured from it.
  const foot = height * 0.72;
  boards(sheet, { x: left, y: 0, width, height: foot }, '#5f4836', Math.round(width / 62), false, 0.6);
  const door = { x: sheet.between(-230, -270), y: 60, width: sheet.between(460, 540), height: foot - 60 };
  // The strips seen through the doorway overlap by two units, the middle one ending at foot - 100
  // and the lower one starting at foot - 102, so no seam shows. The frame comes last and covers
  // their side edges.
  sheet.draw(
    rectangle(
      door.x,
      door.y,
      door.width,
      door.height,
      sheet.down(door.y, foot, ['#dbe6e2', '#f7ecd0', '#fff4d6']),
    ),
    rectangle(door.x, foot - 170, door.width, 70, '#8fb0b4', 'opacity="0.8"'),
    rectangle(door.x, foot - 102, door.width, 104, '#e5d3a8'),
    rectangle(door.x - 18, door.y - 18, door.width + 36, 20, '#34261d'),
    rectangle(door.x - 18, door.y, 18, door.height, '#34261d'),
    rectangle(door.x + door.width, door.y, 18, door.height, '#34261d'),
  );
  for (const beam of [0, 1, 2, 3])
    sheet.draw(
      line(
        [
          { x: left - 20, y: -60 + beam * 10 },
          { x: 0, y: -260 + beam * 10 },
        ],
        '#34261d',
        20,
      ),
    );
  floor(sheet, foot, '#86664a', { x: 0, y: foot - 300 }, 14);
  // The patch starts as wide as the doorway and spreads 240 to either side by the foot of the
  // sheet, which gives it perspective.
  const spill = [
    [
      { x: door.x, y: foot },
      { x: door.x + door.width, y: foot },
      { x: door.x + door.width + 240, y: height },
      { x: door.x - 240, y: height },
    ],
  ];
  sunlight(sheet, spill, '#fff0c4', 0.8, 12);
  // The boat stands with her bow towards the light: keel, then rib after rib, the nearest largest.
  const keel = height - 96;
  const ribs = 9;
  const frames: { half: number; base: number; tall: number; thick: number }[] = [];
  // Ribs run from the farthest, share 0, to the nearest, share 1, so that nearer ones overlap
  // those behind.
  for (let rib = 0; rib < ribs; rib++) {
    const share = rib / (ribs - 1);
    // The sine makes the hull widen fast at the bow and then level off: half is 70 at the first
    // rib, about 353 at the middle one and about 455 at the last.
    const half = 70 + Math.sin(share * 1.75) * 330 + share * 60;
    // Runs from foot - 50 to the keel line. The exponent above 1 crowds the far ribs together, as
    // distance does.
    const base = foot - 50 + (keel - foot + 50) * share ** 1.2;
    const tall = 250 + share * 330;
    const thick = 12 + share * 24;
    frames.push({ half, base, tall, thick });
    // A cubic curve from the keel up to the rib's top. Its factors 0.55, 0.03 and 0.34 are
    // repeated in the batten sums below and must change together with them.
    const d = `M0 ${base} C${-half * 0.55} ${base - tall * 0.03} ${-half} ${base - tall * 0.34} ${-half} ${base - tall}`;
    const mirrored = `M0 ${base} C${half * 0.55} ${base - tall * 0.03} ${half} ${base - tall * 0.34} ${half} ${base - tall}`;
    const colour = mix('#d9aa6c', '#6b4225', share * 0.72);
    // Three strokes over one another give an outline, the wood and a lit edge. The lit edge shifts
    // left on both halves, so the light keeps one direction.
    for (const curve of [d, mirrored]) {
      sheet.draw(
        path(curve, 'none', `stroke="#2a1810" stroke-width="${thick + 5}" opacity="0.55"`),
        path(curve, 'none', `stroke="${colour}" stroke-width="${thick}"`),
        path(
          curve,
          'none',
          `stroke="#ffe6b4" stroke-width="${thick * 0.16}" opacity="0.7" transform="translate(${-thick * 0.36} 0)"`,
        ),
      );
    }
  }
  // Battens hold the ribs until the planks come: each one meets every rib at the same height of its curve.
  for (const at of [0.34, 0.58, 0.8, 0.97]) {
    for (const side of [-1, 1]) {
      const meets = frames.map(({ half, base, tall }) => {
        // The four weights of a cubic Bézier curve at parameter `at`; they add up to 1. For 0.34
        // they are about 0.29, 0.44, 0.23 and 0.04, which puts x at 0.51 of the rib's half width.
        // The weight a is absent from x because the curve starts at x = 0.
        const [a, b, c, d] = [(1 - at) ** 3, 3 * (1 - at) ** 2 * at, 3 * (1 - at) * at ** 2, at ** 3];
        return {
          x: side * half * (b * 0.55 + c + d),
          y: a * base + b * (base - tall * 0.03) + c * (base - tall * 0.34) + d * (base - tall),
        };
      });
      // One line has a single stroke width, so the nearest rib sets it for the whole batten. The
      // list holds nine frames here, so the last one exists.
      const near = frames.at(-1)!;
      sheet.draw(
        line(
          meets,
          '#3a2114',
          near.thick * 0.62,
          'stroke-linejoin="round" stroke-linecap="round" opacity="0.5" transform="translate(0 5)"',
        ),
        line(meets, '#c99457', near.thick * 0.5, 'stroke-linejoin="round" stroke-linecap="round"'),
        line(meets, '#ffe6b4', 3, 'opacity="0.7" transform="translate(0 -6)"'),
      );
    }
  }
  // Drawn after the ribs to cover the place where their two halves meet, and widening from 28 to
  // 84 towards the viewer.
  sheet.draw(
    shape(
      [
        { x: -14, y: foot - 52 },
        { x: 14, y: foot - 52 },
        { x: 42, y: keel + 34 },
        { x: -42, y: keel + 34 },
      ],
      sheet.down(foot, keel, ['#c08b52', '#4f2f1b']),
    ),
  );
  const random = chance('shavings');
  for (let curl = 0; curl < 60; curl++) {
    const at = { x: random(left, sheet.right), y: random(foot + 40, height) };
    const size = random(6, 17);
    sheet.draw(
      path(
        `M${at.x} ${at.y} q${size} ${-size} ${size * 1.6} 0 q${-size * 0.4} ${size * 0.8} ${-size} ${size * 0.2}`,
        'none',
        `stroke="#f2d19a" stroke-width="${random(2, 5)}" opacity="0.75" stroke-linecap="round"`,
      ),
    );
  }
  shafts(
    sheet,
    [
      { x: door.x + 40, y: 60 },
      { x: door.x + door.width - 180, y: 60 },
    ],
    { x: -180, y: height },
    140,
    '#fff3d0',
    0.28,
  );
  corners(sheet, 0.62);
  grain(sheet);
};
