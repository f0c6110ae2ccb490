/*
 * Paints a barley field that comes ever closer: hills and hedge, then three bands of ears, each
 * larger and sparser than the one behind. `barley` returns the markup of one ear on its stalk, and
 * the inner `field` scatters many of them and lights them as one layer. A brown shade goes in
 * before the last band, so it darkens the rear bands but not the ears in front.
 */
import { clouds, hills, type Light, land, sky } from '@/scripts/pictures/kit/land';
import { grain, inLight } from '@/scripts/pictures/kit/light';
import { leafTree, wood } from '@/scripts/pictures/kit/plants';
import { type Drawing, group, line, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { chance, mix } from '@/server/chance';

/** An ear of barley that nods on its stalk: two rows of grains, each with a long beard. */
function barley(x: number, y: number, tall: number, turn: number, colour: string): string {
  // The ear is built around its own base at 0, upwards being negative; the group at the end moves
  // it to the top of the stalk and turns it there.
  const ear = tall * 0.27;
  const lit = mix(colour, '#fff0bd', 0.45);
  // Seven pairs climb to 0.8 of the ear, since 6 / 7.5 = 0.8, while their size falls from 0.1 to
  // 0.07 of it, which tapers the tip.
  const grains = Array.from({ length: 7 }, (_, at) => {
    const up = -ear * (at / 7.5);
    const size = ear * (0.1 - at * 0.005);
    return [-1, 1].map(side => {
      const beard = line(
        [
          { x: side * size * 0.7, y: up - size },
          { x: side * ear * 0.32, y: up - ear * 0.95 },
        ],
        lit,
        tall * 0.004 + 0.5,
        'opacity="0.8"',
      );
      const place = { x: side * size * 0.8, y: up };
      const grain = `<ellipse cx="${place.x}" cy="${place.y}" rx="${size * 0.56}" ry="${size * 1.2}" transform="rotate(${side * 24} ${place.x} ${place.y})" fill="${side < 0 ? lit : colour}" stroke="${mix(colour, '#5a3408', 0.6)}" stroke-width="${size * 0.14}"/>`;
      return beard + grain;
    });
  });
  // `x` belongs to the top of the stalk, not its root. The root moves against the nod: a turn of
  // 30 degrees shifts it by half of 0.4, a fifth of the height, to the left.
  const bend = Math.sin((turn * Math.PI) / 180) * tall * 0.4;
  return (
    path(
      `M${x - bend} ${y} Q${x - bend * 0.3} ${y - tall * 0.5} ${x} ${y - tall * 0.72}`,
      'none',
      `stroke="${mix(colour, '#5f6a2c', 0.35)}" stroke-width="${tall * 0.012 + 1}"`,
    ) + group(`transform="translate(${x} ${y - tall * 0.72}) rotate(${turn})"`, ...grains.flat())
  );
}

export const draw: Drawing = sheet => {
  const horizon = sheet.height * 0.42;
  const light: Light = {
    sky: ['#6c9fc0', '#b3cfd0', '#f2e0b4', '#fadc9a'],
    air: '#f0ddb0',
    sun: '#ffe6a6',
    from: { x: sheet.between(-220, -470), y: horizon - 90 },
  };
  sky(sheet, light, horizon);
  clouds(sheet, horizon, '#fff7e0', 0.58, 92, 0.85);
  land(sheet, hills('field hills', horizon - 36, 40, 520), {
    colour: '#6b8a72',
    light,
    distance: 0.66,
    relief: 0.3,
  });
  const hedge = hills('field hedge', horizon + 8, 14, 500);
  land(sheet, hedge, { colour: '#a9a052', light, distance: 0.36, relief: 0.5 });
  wood(sheet, 'field trees', hedge, {
    from: sheet.left,
    to: sheet.right,
    trees: 34,
    height: 74,
    colour: '#4d6a42',
    lit: '#d3c66c',
    side: -1,
    kind: leafTree,
  });
  land(sheet, () => horizon + 34, { colour: '#d9b45a', light, distance: 0.14, relief: 0.6 });
  // All bands draw from this one source, so another count in an early band also changes the ears
  // after it.
  const random = chance('barley');
  const field = (count: number, from: number, to: number, size: number, distance: number) => {
    const ears = Array.from({ length: count }, (_, ear) => {
      // Later ears stand lower and are larger, so nearer ones cover those behind. The factor grows
      // from 0.7 to just under 1.2: a size of 230 gives 161 to almost 276.
      const share = ear / count;
      const x = sheet.left + random() * sheet.width;
      const colour = mix('#b07a28', '#efc565', random());
      return barley(x, from + (to - from) * share, size * (0.7 + share * 0.5), random(4, 34), colour);
    });
    inLight(sheet, ears.join(''), '#fff3d8', light, distance, 2);
  };
  const depth = sheet.height - horizon;
  field(Math.round(sheet.width * 0.3), horizon + 60, horizon + depth * 0.42, 90, 0.2);
  field(Math.round(sheet.width * 0.1), horizon + depth * 0.5, horizon + depth * 0.95, 230, 0.08);
  sheet.draw(
    rectangle(
      sheet.left,
      sheet.height - depth * 0.6,
      sheet.width,
      depth * 0.6,
      sheet.down(sheet.height - depth * 0.6, sheet.height, [
        ['#6b4516', 0, 0],
        ['#6b4516', 1, 0.55],
      ]),
    ),
  );
  // These roots lie below the sheet, so only the upper parts show. The first ear is 364 tall and
  // its stalk ends about 202 above the lower edge. A width of 1000 gives 16 of them, against 300
  // in the farthest band.
  field(Math.round(sheet.width / 62), sheet.height + 60, sheet.height + 150, 520, 0);
  grain(sheet);
};
