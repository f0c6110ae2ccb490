/*
 * Paints a stony shore with a winding path of sand that leads to a lighthouse near the horizon.
 * The far scene comes first, then the path, then the stones. The helper way gives the path's
 * middle and half-width at a height on the sheet; the path's outline and the test that keeps
 * stones off it both ask it, so the two stay in step.
 */
import { lighthouse } from '@/scripts/pictures/kit/houses';
import { clouds, hills, type Light, land, ledge, sky } from '@/scripts/pictures/kit/land';
import { grain, inLight } from '@/scripts/pictures/kit/light';
import { type Drawing, path, shape } from '@/scripts/pictures/kit/sheet';
import { water } from '@/scripts/pictures/kit/water';
import { chance, mix } from '@/server/chance';

export const draw: Drawing = sheet => {
  const horizon = sheet.height * 0.4;
  const light: Light = {
    sky: ['#7fa3b5', '#b5c9c9', '#e9e2cc', '#f6e6c4'],
    air: '#dfe0cf',
    sun: '#fff3d2',
    from: { x: sheet.between(-260, -500), y: horizon - 120 },
  };
  const x = sheet.between(150, 330);
  sky(sheet, light, horizon + 20);
  clouds(sheet, horizon, '#ffffff', 0.6, 19, 0.8);
  land(sheet, hills('coast', horizon - 8, 16, 500), {
    colour: '#5d7c86',
    light,
    distance: 0.72,
    relief: 0.2,
    foot: horizon + 20,
  });
  // Collected for water instead of being drawn. It holds the sky alone, without the clouds and
  // hills painted above.
  const sand = sheet.collect(() => {
    sky(sheet, light, horizon + 20);
  });
  water(sheet, horizon, light, ['#d5dacb', '#a9b9b0', '#8c9186', '#6d6c62'], sand, 0.9);
  land(sheet, ledge('light', x + 20, horizon + 16, 190, 70), {
    colour: '#4a5253',
    light,
    distance: 0.3,
    relief: 0.9,
    foot: horizon + 70,
  });
  inLight(sheet, lighthouse(sheet, x, horizon + 22, 300, -1, '#37465a'), '#fff3e0', light, 0.18, 2);
  // Bars of wet sand, then stones, larger towards us; the path keeps free between them.
  const random = chance('tide');
  // Share is 0 at the horizon, where the path is 24 wide and meets the lighthouse, and 1 at the
  // sheet's bottom, where it is 404 wide. A y above the horizon makes share negative and its
  // fractional powers NaN. sheet.between is asked afresh on each call, so callers rely on it
  // repeating its answer.
  const way = (y: number) => {
    const share = (y - horizon) / (sheet.height - horizon);
    return {
      x: x + (sheet.between(-60, -160) - x) * share ** 0.8 + Math.sin(share * 5.2) * 120 * share,
      half: 12 + share ** 1.5 * 190,
    };
  };
  const edge = (side: number) =>
    Array.from({ length: 40 }, (_, index) => {
      const y = horizon + 40 + ((sheet.height + 20 - horizon - 40) / 39) * index;
      const { x: middle, half } = way(y);
      return { x: middle + side * half * (1 + 0.14 * Math.sin(index * 1.7 + side)), y };
    });
  // The second edge is reversed so that the outline runs down one side and back up the other
  // instead of crossing itself.
  const path3 = shape(
    [...edge(-1), ...edge(1).reverse()],
    sheet.down(horizon, sheet.height, ['#e3d9be', '#c9b690', '#a08c6a']),
  );
  inLight(sheet, path3, '#fff6e6', light, 0.02, 14);
  const stones: { y: number; markup: string }[] = [];
  for (let index = 0; index < 420; index++) {
    const share = random() ** 0.8;
    const y = horizon + 46 + share * (sheet.height - horizon);
    const size = (5 + share ** 1.6 * 74) * random(0.45, 1.15);
    const place = random(sheet.left - 40, sheet.right + 40);
    const { x: middle, half } = way(y);
    // A stone reaches about its size to either side, so the first test keeps it clear of the path.
    // The random draw in the second is made only when the first fails, so a change to the path
    // also shifts the random values of later stones.
    if (
      Math.abs(place - middle) < half + size * 1.1 ||
      (random() < 0.45 && Math.abs(place - middle) > half * 3.2)
    )
      continue;
    stones.push({ y, markup: stone(random, place, y, size) });
  }
  // Farther stones go first, so nearer ones overlap them.
  stones.sort((one, other) => one.y - other.y);
  inLight(sheet, stones.map(({ markup }) => markup).join(''), '#f2ead8', light, 0.03, 9);
  grain(sheet);
};

/** A wet stone: a lit back, a dark foot, a shine on its shoulder. */
function stone(random: ReturnType<typeof chance>, x: number, y: number, size: number): string {
  const tall = size * random(0.42, 0.62);
  const colour = mix('#474a49', random() < 0.3 ? '#7a5a48' : '#6b7274', random());
  // One outline serves three layers: a dark one lowered by 0.14 of the height and 1.12 as wide,
  // the stone itself, and a paler top raised by 0.34 and drawn in to 0.72. A negative lift moves
  // down, as y grows downwards.
  const body = (lift: number, shrink: number) =>
    `M${x - size * shrink} ${y - lift} C${x - size * shrink} ${y - tall * 1.1 - lift} ${x - size * 0.3} ${y - tall * 1.7 * shrink - lift} ${x + size * 0.15} ${y - tall * 1.5 * shrink - lift} S${x + size * shrink} ${y - tall * 0.7 - lift} ${x + size * shrink} ${y - lift} Q${x} ${y + tall * 0.3 - lift} ${x - size * shrink} ${y - lift}Z`;
  return (
    path(body(-tall * 0.14, 1.12), '#23292b', 'opacity="0.45"') +
    path(body(0, 1), colour) +
    path(body(tall * 0.34, 0.72), mix(colour, '#cfd2c8', 0.3)) +
    path(
      `M${x - size * 0.55} ${y - tall * 0.8} Q${x - size * 0.3} ${y - tall * 1.4} ${x + size * 0.1} ${y - tall * 1.35}`,
      'none',
      `stroke="#f5efdc" stroke-width="${size * 0.07}" stroke-linecap="round" opacity="0.7"`,
    )
  );
}
