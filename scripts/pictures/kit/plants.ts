// Trees, grass and flowers.

import { type Chance, chance, mix } from '@/server/chance';
import type { Light, Outline } from './land';
import { inLight } from './light';
import { circle, group, path, type Sheet } from './sheet';

/** A spruce, its branches uneven, brighter where the light meets it. */
export function spruce(
  random: Chance,
  x: number,
  y: number,
  height: number,
  colour: string,
  lit: string,
  side: number,
): string {
  // One tier per 12 units of height: a spruce of 240 gets 20, and anything under about 60 still
  // gets 5, so that small trees keep a jagged edge.
  const tiers = Math.max(5, Math.round(height / 12));
  const edge = (direction: number) => {
    const points: string[] = [];
    // Each tier adds two points, the branch's end and a notch nearer the trunk. The end lies 2.5%
    // of the height lower, so branches droop.
    for (let tier = 0; tier < tiers; tier++) {
      const share = (tier + 1) / tiers;
      const reach = height * 0.2 * share ** 0.9 * random(0.7, 1.15);
      const level = y - height * (1 - share * 0.94);
      points.push(`${(x + direction * reach).toFixed(1)} ${(level + height * 0.02).toFixed(1)}`);
      points.push(`${(x + direction * reach * 0.45).toFixed(1)} ${(level - height * 0.005).toFixed(1)}`);
    }
    return points;
  };
  // Both sides draw from the same `random`, one after the other, so they differ. Swapping the
  // calls would change every tree drawn after this one too.
  const right = edge(1);
  const left = edge(-1);
  const tip = `${x} ${(y - height).toFixed(1)}`;
  // The outline runs down the right side, through the foot and up the left, hence the reversal;
  // without it the polygon would cross itself. The lit half reuses the same points and so fits the
  // silhouette.
  return (
    path(`M${tip}L${right.join('L')}L${x} ${y}L${[...left].reverse().join('L')}Z`, colour) +
    path(
      `M${tip}L${(side > 0 ? right : left).join('L')}L${x + side * height * 0.02} ${y - height * 0.1}Z`,
      lit,
      'opacity="0.5"',
    )
  );
}

/** A tree in leaf: clumps, dark below, lit on one side. */
export function leafTree(
  random: Chance,
  x: number,
  y: number,
  height: number,
  colour: string,
  lit: string,
  side: number,
): string {
  const crown = { x, y: y - height * 0.62, r: height * 0.32 };
  const dark: string[] = [];
  const middle: string[] = [];
  const bright: string[] = [];
  const half = mix(colour, lit, 0.4);
  const clumps = Math.round(Math.min(420, Math.max(22, height * 0.8)));
  // Clumps shrink as their number grows, which keeps the crown evenly filled: a height of 50 gives
  // 40 clumps of about 4.1 units.
  const leaf = (height * 0.52) / Math.sqrt(clumps);
  for (let clump = 0; clump < clumps; clump++) {
    const angle = random(0, Math.PI * 2);
    // The square root spreads clumps evenly over the disc; a plain draw would crowd them at the
    // centre.
    const away = Math.sqrt(random()) * crown.r;
    const place = { x: crown.x + Math.cos(angle) * away * 0.92, y: crown.y + Math.sin(angle) * away * 1.05 };
    const size = leaf * random(0.7, 1.3);
    dark.push(circle(place.x, place.y + size * 0.4, size * 1.1, colour));
    middle.push(circle(place.x + side * size * 0.35, place.y - size * 0.15, size * 0.82, half));
    // Positive towards the lit side and upwards, since y grows downwards. With `side` 1, a clump
    // at the far right scores 1, one at the top 0.8 and one at the bottom -0.8, which gets no
    // highlight.
    const faces = side * Math.cos(angle) - Math.sin(angle) * 0.8;
    if (faces > 0.1) bright.push(circle(place.x + side * size * 0.6, place.y - size * 0.45, size * 0.5, lit));
  }
  const trunk = path(
    `M${x - height * 0.025} ${y} L${x - height * 0.012} ${y - height * 0.5} H${x + height * 0.012} L${x + height * 0.03} ${y}Z`,
    mix(colour, '#241c18', 0.6),
  );
  // Whole layers are stacked, not whole clumps, so that no dark circle covers a neighbour's
  // highlight.
  return trunk + dark.join('') + middle.join('') + bright.join('');
}

interface Wood {
  from: number;
  to: number;
  trees: number;
  height: number;
  colour: string;
  lit: string;
  /**
   * 1 lights the right side, -1 the left. It also scales offsets, so other values would shift the
   * highlights.
   */
  side: number;
  kind?: typeof spruce;
}

/** Trees along an outline. */
export function wood(
  sheet: Sheet,
  seed: string,
  outline: Outline,
  { from, to, trees, height, colour, lit, side, kind = spruce }: Wood,
): void {
  const random = chance(seed);
  const places = Array.from({ length: trees }, () => random(from, to)).map(x => ({
    x,
    size: height * random(0.55, 1.1),
  }));
  // Tall trees are painted first and the small ones stand before them. The order also decides
  // which random draws shape which tree.
  places.sort((one, other) => other.size - one.size);
  sheet.draw(
    ...places.map(({ x, size }) => kind(random, x, outline(x) + size * 0.05, size, colour, lit, side)),
  );
}

/** Grass and flowers close to us, blade by blade. */
export function grass(
  sheet: Sheet,
  seed: string,
  from: number,
  tall: number,
  greens: [string, string],
  flowers: string[],
  light: Light,
): void {
  const random = chance(seed);
  const blades: string[] = [];
  const count = Math.round(sheet.width * 0.62);
  for (let blade = 0; blade < count; blade++) {
    // Grows from 0 at `from` towards 1 below the lower edge, so later blades are nearer, larger
    // and painted over the earlier ones.
    const share = blade / count;
    const x = random(sheet.left - 20, sheet.right + 20);
    const y = from + (sheet.height + 40 - from) * share;
    const size = tall * (0.45 + share * 0.75) * random(0.55, 1.15);
    const lean = random(-0.32, 0.32) * size;
    const thick = 2 + share * 6;
    const colour = mix(greens[0], greens[1], random());
    blades.push(
      path(
        `M${x - thick} ${y} Q${x} ${y - size * 0.55} ${x + lean} ${y - size} Q${x + thick * 0.8} ${y - size * 0.5} ${x + thick} ${y}Z`,
        colour,
      ),
    );
    if (random() < 0.13 && flowers.length) {
      const bloom = flowers[Math.floor(random(0, flowers.length))]!;
      const r = 4 + share * 13;
      const at = { x: x + lean, y: y - size };
      // Five petals turned about the blade's tip. Each centre lies one vertical radius above it,
      // so that all of them meet there.
      blades.push(
        ...[0, 72, 144, 216, 288].map(turn =>
          group(
            `transform="rotate(${turn + lean} ${at.x} ${at.y})"`,
            `<ellipse cx="${at.x}" cy="${at.y - r * 0.72}" rx="${r * 0.48}" ry="${r * 0.72}" fill="${bloom}"/>`,
          ),
        ),
        circle(at.x, at.y, r * 0.32, '#f2c14a'),
      );
    }
  }
  inLight(sheet, blades.join(''), '#fff6dc', light, 0.02, 2);
}
