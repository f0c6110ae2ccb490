// Port Merrin across the water, as the weather shows it.

import { chance, mix } from '@/server/chance';
import { traps, wharf } from './harbour';
import { church, row } from './houses';
import { hills, type Light, land } from './land';
import { inLight } from './light';
import { wood } from './plants';
import { rectangle, type Sheet, type Stop } from './sheet';

export interface Weather {
  light: Light;
  /** The colour that the light has when it falls on walls */
  lamp: string;
  cloud: string;
  cover: number;
  water: Stop[];
  /**
   * Needs at least one colour, as does `windows`: the church takes the first of each.
   */
  roofs: string[];
  windows: string[];
  ground: string;
  trees: [dark: string, lit: string];
}

export const walls = ['#e9e1d2', '#a3513e', '#d2a964', '#5f7d8b', '#efe9dc', '#7f8f78', '#e4d8c4'];

/** The town on the far shore with the white church at the water. */
export function town(sheet: Sheet, horizon: number, x: number, weather: Weather): void {
  const { light, lamp, ground, trees, roofs, windows } = weather;
  // One side for trees, houses and church, so that all are lit alike: the left when the light
  // stands left of the church.
  const side = light.from.x < x ? -1 : 1;
  land(sheet, hills('far', horizon - 92, 44, 520), {
    colour: '#4a6480',
    light,
    distance: 0.78,
    relief: 0.3,
    foot: horizon,
  });
  land(sheet, hills('middle', horizon - 52, 40, 420), {
    colour: '#3f5a63',
    light,
    distance: 0.55,
    relief: 0.4,
    foot: horizon,
  });
  const shore = hills('shore', horizon - 16, 9, 500);
  // Two bell-shaped rises on the shore, subtracted because y grows downwards. The larger lifts the
  // ground by 120 at x + 270 and by about 44 at the church. Land, trees and streets all use this
  // function, which keeps them seated on the same ground.
  const hill = (at: number) =>
    shore(at) -
    120 * Math.exp(-(((at - x - 270) / 270) ** 2)) -
    40 * Math.exp(-(((at - x - 700) / 200) ** 2));
  land(sheet, hill, { colour: ground, light, distance: 0.25, relief: 0.7, foot: horizon });
  wood(sheet, 'kirk', hill, {
    from: x - 20,
    to: sheet.right + 40,
    trees: 120,
    height: 50,
    colour: trees[0],
    lit: trees[1],
    side,
  });
  const homes = { walls, roofs, windows, side };
  const random = chance('streets');
  // From the upper street to the lowest: houses grow and cover those behind. `Math.min` keeps
  // their feet above the waterline where the hill runs low.
  for (const [down, size] of [
    [16, 30],
    [44, 36],
    [76, 42],
  ] as const) {
    // Collecting first lets the whole street pass through one filter, together with any gradients
    // defined while drawing it.
    const street = sheet.collect(() =>
      sheet.draw(
        row(random, at => Math.min(horizon - 6, hill(at) + down), {
          from: x + 70 + random(0, 40),
          to: x + 560 - down * 2,
          size,
          ...homes,
        }),
      ),
    );
    // Lower streets are nearer and take less of the air's colour: 0.268 for the first, 0.148 for
    // the last, just above the quay's 0.14.
    inLight(sheet, street, lamp, light, 0.3 - down * 0.002, 2);
  }
  const quay = sheet.collect(() => {
    sheet.draw(row(random, () => horizon - 5, { from: x + 155, to: sheet.right + 20, size: 56, ...homes }));
    sheet.draw(
      church(sheet, x, horizon - 6, 210, side, windows[0]!, '#f3eee2', mix(roofs[0]!, '#3a4452', 0.5)),
    );
    sheet.draw(wharf(x + 130, sheet.right + 20, horizon - 4, 9, horizon + 12, '#5c4a40', '#c9a27c'));
  });
  inLight(sheet, quay, lamp, light, 0.14, 2);
}

/** The end of a wharf close by, dark against the water, with lobster traps on it. */
export function foreground(sheet: Sheet, { lamp, light }: Weather, snow = false): void {
  const edge = sheet.between(120, 330);
  const deck = sheet.height - sheet.between(84, 96);
  // Traps come before the deck, so that its planks are painted over whatever reaches below its
  // edge; the posts come last and stand in front.
  const things = sheet.collect(() => {
    sheet.draw(traps(edge + 120, deck - 8, 108, snow));
    sheet.draw(
      wharf(
        edge,
        sheet.right + 20,
        deck,
        30,
        sheet.height + 20,
        snow ? '#55606b' : '#2d2c30',
        snow ? '#e8eef2' : '#8f6d55',
      ),
    );
    // Posts reach 116 below the deck, while the sheet ends at most 96 below it, so their lower
    // ends stay out of sight.
    for (const post of [edge + 16, edge + 90]) {
      sheet.draw(
        rectangle(post, deck - 84, 32, 200, '#26262c'),
        rectangle(post, deck - 84, 9, 200, '#97745a', 'opacity="0.7"'),
        rectangle(post - 3, deck - 92, 38, 12, snow ? '#eef3f5' : '#3a3536'),
      );
    }
  });
  // At distance 0 no air colour is mixed in; only the lamp tints the wharf.
  inLight(sheet, things, lamp, light, 0, 5);
}
