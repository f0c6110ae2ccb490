/*
 * Draws a field of ripening barley under a warm sky, from the far distance to the front. Later
 * layers cover earlier ones, so the order of the calls is the order of depth: sky, clouds, hills,
 * hedge and trees, the ground of the field, then the ears. One light and one horizon, at 42% of
 * the height, are shared by the layers. Each ear is built as a piece of SVG, and all of them are
 * lit together as one string.
 */
import { chance, mix } from '../chance';
import { clouds, hills, type Light, land, sky } from '../kit/land';
import { grain, inLight } from '../kit/light';
import { leafTree, wood } from '../kit/plants';
import { type Drawing, path } from '../kit/sheet';

/** An ear of barley on its stalk. */
function barley(x: number, y: number, tall: number, lean: number, colour: string): string {
  const tip = { x: x + lean, y: y - tall };
  const thick = tall * 0.012 + 1;
  const stalk = path(
    `M${x} ${y} Q${x} ${y - tall * 0.6} ${tip.x} ${tip.y}`,
    'none',
    `stroke="${mix(colour, '#6b7a35', 0.4)}" stroke-width="${thick}"`,
  );
  // Seven pairs of strokes go down from the tip, each 5% of the height below the last, and shift
  // back against the lean to stay near the stalk.
  const grains = Array.from({ length: 7 }, (_, at) => {
    const down = tip.y + at * tall * 0.05;
    const across = tip.x - lean * at * 0.05;
    const size = tall * 0.046;
    return path(
      `M${across} ${down} q${size} ${-size * 0.4} ${size * 0.9} ${-size * 1.5} M${across} ${down} q${-size} ${-size * 0.4} ${-size * 0.9} ${-size * 1.5}`,
      'none',
      `stroke="${colour}" stroke-width="${size * 0.74}" stroke-linecap="round"`,
    );
  });
  const beard = path(
    `M${tip.x} ${tip.y} l${tall * 0.03} ${-tall * 0.13} M${tip.x} ${tip.y} l${-tall * 0.03} ${-tall * 0.13} M${tip.x} ${tip.y} v${-tall * 0.15}`,
    'none',
    `stroke="${mix(colour, '#fff2c4', 0.4)}" stroke-width="${thick * 0.5}"`,
  );
  return stalk + beard + grains.join('');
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
  const random = chance('barley');
  const ears: string[] = [];
  const count = Math.round(sheet.width * 0.5);
  for (let ear = 0; ear < count; ear++) {
    // The power crowds the ears towards the distance: halfway through the loop the share is about
    // 0.35, not 0.5.
    const share = (ear / count) ** 1.5;
    // Position and size grow with the same share, from 36 high near the horizon to almost 456 in
    // front. Nearer ears thus come later and cover those behind. The last ones stand up to 220
    // below the sheet's lower edge, which hides their feet.
    const y = horizon + 60 + share * (sheet.height - horizon + 160);
    const tall = 36 + share * 420;
    const colour = mix('#c08a30', '#f6d98a', random());
    ears.push(
      barley(
        random(sheet.left - 20, sheet.right + 20),
        y,
        tall * random(0.85, 1.1),
        tall * random(0.02, 0.22),
        colour,
      ),
    );
  }
  inLight(sheet, ears.join(''), '#fff3d8', light, 0.03, 2);
  grain(sheet);
};
