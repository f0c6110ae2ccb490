/*
 * Paints a gravel lane that winds from a misty hedge down to the viewer, past an oak and a row of
 * posts. Layers are added from the horizon forwards, and their heights are mostly offsets from
 * `horizon`. The lane and the posts share the anchor `x`, so they shift sideways together. Trees
 * reuse the line of the land they stand on.
 */
import { clouds, hills, type Light, land, mist, sky } from '@/scripts/pictures/kit/land';
import { grain, inLight } from '@/scripts/pictures/kit/light';
import { grass, leafTree, wood } from '@/scripts/pictures/kit/plants';
import { type Drawing, path, rectangle } from '@/scripts/pictures/kit/sheet';

export const draw: Drawing = sheet => {
  const horizon = sheet.height * 0.5;
  const light: Light = {
    sky: ['#8db4c4', '#c5d8ce', '#f3e6be', '#fbe8b4'],
    air: '#efe6c4',
    sun: '#fff0bd',
    from: { x: sheet.between(190, 430), y: horizon - 130 },
  };
  sky(sheet, light, horizon);
  clouds(sheet, horizon, '#fffbe9', 0.5, 81, 0.8);
  land(sheet, hills('downs', horizon - 50, 36, 520), {
    colour: '#5f8387',
    light,
    distance: 0.72,
    relief: 0.3,
  });
  // One line serves both the land and the hedge, so the trees keep their feet on the ground if it
  // changes; `near` does the same for the field and the oak.
  const far = hills('hedges', horizon + 4, 20, 460);
  land(sheet, far, { colour: '#6d8f5a', light, distance: 0.48, relief: 0.5 });
  wood(sheet, 'hedge', far, {
    from: sheet.left,
    to: sheet.right,
    trees: 60,
    height: 62,
    colour: '#5f7f5c',
    lit: '#d9d58e',
    side: 1,
    kind: leafTree,
  });
  mist(sheet, horizon + 40, 130, '#fbf3d6', 0.85);
  const near = hills('field', horizon + 86, 18, 700);
  land(sheet, near, { colour: '#7d9a4c', light, distance: 0.16, relief: 0.6 });
  const x = sheet.between(60, 170);
  // The outline runs down the right edge, across below the sheet and back up the left edge. It
  // widens from 12 at the far end to 540 at the bottom. The dashed strip of green starts at `x -
  // 6` and ends at `x - 250`, the middle of the lane at either end, so both paths must be changed
  // together.
  const lane = [
    path(
      `M${x} ${horizon + 92} C${x + 110} ${horizon + 150} ${x - 200} ${horizon + 210} ${x - 90} ${horizon + 300} S${x + 60} ${sheet.height - 60} ${x + 20} ${sheet.height + 10} H${x - 520} C${x - 420} ${sheet.height - 110} ${x - 260} ${horizon + 340} ${x - 240} ${horizon + 270} S${x + 50} ${horizon + 140} ${x - 12} ${horizon + 92}Z`,
      '#d9c9a6',
    ),
    path(
      `M${x - 6} ${horizon + 94} C${x + 80} ${horizon + 148} ${x - 226} ${horizon + 220} ${x - 166} ${horizon + 300} S${x - 190} ${sheet.height - 60} ${x - 250} ${sheet.height + 10}`,
      'none',
      'stroke="#8ea04e" stroke-width="20" stroke-dasharray="60 8 30 6" opacity="0.7"',
    ),
  ];
  inLight(sheet, lane.join(''), '#fff6e0', light, 0.02, 9);
  const oak = sheet.collect(() =>
    wood(sheet, 'oak', near, {
      from: sheet.between(-300, -520),
      to: sheet.between(-290, -500),
      trees: 1,
      height: 470,
      colour: '#3f5c38',
      lit: '#c5c765',
      side: 1,
      kind: leafTree,
    }),
  );
  inLight(sheet, oak, '#fff3d0', light, 0.12, 3);
  const posts: string[] = [];
  for (let post = 0; post < 7; post++) {
    // The power crowds the far posts together and spreads the near ones, as distance would. Post 3
    // of 0 to 6 has a share of 0.5 ** 1.7, about 0.31, and not 0.5: it stands some 123 below the
    // first and is about 72 high, between 26 for the first and 176 for the last.
    const share = (post / 6) ** 1.7;
    const at = { x: x + 70 + share * 330, y: horizon + 110 + share * 400 };
    const tall = 26 + share * 150;
    // `at` is the foot, so posts grow upwards from it. The paler strip keeps to the left edge and
    // widens with the post.
    posts.push(
      rectangle(at.x, at.y - tall, 4 + share * 18, tall, '#6d5c48'),
      rectangle(at.x, at.y - tall, 1 + share * 6, tall, '#c9b28c'),
    );
  }
  inLight(sheet, posts.join(''), '#fff3d8', light, 0.05, 3);
  grass(
    sheet,
    'lane grass',
    sheet.height * 0.9,
    110,
    ['#3f6628', '#a3b84e'],
    ['#fdf8ec', '#e6617a', '#fdf8ec', '#6f83d0', '#f4c93f'],
    light,
  );
  grain(sheet);
};
