/*
 * Shows a grassy island with sheep across the water, seen over a railing with a ring on it. The
 * landscape is collected once, drawn, and handed to the water as well, so a change to the island
 * reaches both. One height function for the island carries the turf, the rocks and the flock. The
 * railing comes after the water because it stands in front.
 */
import { clouds, hills, type Light, land, sky } from '@/scripts/pictures/kit/land';
import { grain, inLight } from '@/scripts/pictures/kit/light';
import { circle, type Drawing, group, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { water } from '@/scripts/pictures/kit/water';
import { chance } from '@/server/chance';

export const draw: Drawing = sheet => {
  const horizon = sheet.height * 0.52;
  const light: Light = {
    sky: ['#5b95bb', '#93bfd0', '#cfe2dd', '#eef0dc'],
    air: '#c9dcd8',
    sun: '#fffbe2',
    from: { x: sheet.between(300, 600), y: sheet.height * 0.08 },
  };
  const middle = sheet.between(10, 80);
  // Gives the y of the turf at x. The value away is 0 in the middle and 1 at the shore; its
  // seventh power keeps the top broad and the ends steep, since the factor is still 0.99 at 0.5
  // but 0.52 at 0.9. In the middle the crown is about 0.91, which lifts the turf some 181 above
  // the horizon before the roughness is added. Past the shore the line drops below the island's
  // foot.
  const island = (x: number) => {
    const away = Math.abs(x - middle) / sheet.between(440, 620);
    const crown = 0.72 + 0.3 * Math.sin((x - middle) / 210 + 0.7);
    return away > 1
      ? horizon + 30
      : horizon + 6 - 205 * (1 - away ** 7) * crown * (1 - away * 0.25) + hills('turf', 0, 16, 170)(x);
  };
  const scene = sheet.collect(() => {
    sky(sheet, light, horizon);
    clouds(sheet, horizon, '#ffffff', 0.62, 27, 0.95);
    land(sheet, hills('mainland', horizon - 14, 18, 600), {
      colour: '#4c7384',
      light,
      distance: 0.72,
      relief: 0.2,
      foot: horizon,
    });
    land(sheet, island, {
      colour: '#6f8f4a',
      light,
      distance: 0.1,
      relief: 0.8,
      foot: horizon + 4,
      seed: 11,
    });
    // The larger y is the lower one, so the rocks stay at least 6 below the turf and follow it
    // down at the shore.
    const rocks = (x: number) => Math.max(island(x) + 6, horizon - 34 + hills('rocks', 0, 14, 60)(x));
    land(sheet, rocks, { colour: '#6d6a62', light, distance: 0.12, relief: 1, foot: horizon + 4 });
    const random = chance('flock');
    const flock = Array.from({ length: 11 }, () => {
      const x = middle + random(-290, 300);
      // The height is read from the island at the sheep's own x and then lowered by 18 to 92,
      // which puts it on the slope instead of the skyline.
      return sheep(x, island(x) + random(18, 92), random(0.8, 1.15), random() < 0.5 ? -1 : 1);
    });
    inLight(sheet, flock.join(''), '#fffdf2', light, 0.04, 2);
  });
  sheet.draw(scene);
  water(sheet, horizon, light, ['#a7cac9', '#4f8b9c', '#25617a', '#174459'], scene, 0.35);
  // The rail that we stand at.
  const rail = sheet.height - 200;
  const bars = [
    rectangle(sheet.left - 20, rail, sheet.width + 40, 30, '#f2ede0'),
    rectangle(sheet.left - 20, rail + 22, sheet.width + 40, 9, '#9aa7ad'),
  ];
  for (const drop of [82, 142])
    bars.push(
      rectangle(sheet.left - 20, rail + drop, sheet.width + 40, 11, '#e2e0d6'),
      rectangle(sheet.left - 20, rail + drop + 8, sheet.width + 40, 4, '#8b99a0'),
    );
  const gap = sheet.between(430, 500);
  for (let x = -gap * 2 + 120; x < sheet.right + gap; x += gap)
    bars.push(rectangle(x, rail - 8, 26, 240, '#f2ede0'), rectangle(x + 18, rail + 10, 8, 230, '#9aa7ad'));
  const ring = { x: sheet.between(-230, -420), y: rail + 104 };
  // A stroke of 40 on radius 76 covers 56 to 96. The four bands reach from 55 to 97, so they
  // overlap it by 1 on both sides.
  bars.push(
    circle(ring.x, ring.y, 76, 'none', 'stroke="#d4562f" stroke-width="40"'),
    ...[45, 135, 225, 315].map(turn =>
      group(
        `transform="rotate(${turn} ${ring.x} ${ring.y})"`,
        rectangle(ring.x - 17, ring.y - 97, 34, 42, '#f4efe2'),
      ),
    ),
  );
  inLight(sheet, bars.join(''), '#fffaf0', light, 0, 2);
  grain(sheet);
};

/**
 * Builds a sheep around the origin with its head to the right, then moves and scales it into
 * place; a way of -1 makes the x scale negative and turns it to the left. The wool is laid down
 * twice, first dark and lower, then pale, smaller and higher, which leaves a shaded belly. The
 * legs come first so that the wool covers their tops.
 */
function sheep(x: number, y: number, size: number, way: number): string {
  const wool = [
    [-10, -12, 8],
    [-3, -15, 8.5],
    [5, -15, 8],
    [11, -12, 7],
    [0, -9, 9],
  ] as const;
  return group(
    `transform="translate(${x} ${y}) scale(${size * way} ${size})"`,
    ...[-9, -5, 6, 10].map(leg => rectangle(leg, -6, 2, 8, '#2e2b2a')),
    ...wool.map(([left, top, radius]) => circle(left, top + 2, radius, '#b9b5a4')),
    ...wool.map(([left, top, radius]) => circle(left + 1, top - 0.6, radius * 0.9, '#f4f0e2')),
    path('M14 -15 Q20 -19 23 -12 Q23 -7 18 -8Z', '#2e2b2a'),
  );
}
