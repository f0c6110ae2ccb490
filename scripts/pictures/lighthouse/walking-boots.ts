/*
 * Stands a pair of muddy boots on a mat inside an open doorway, with a trail leading away outside.
 * The value sill separates wall from floor and also closes the view, and door gives the opening
 * that landscape, frame, sunlight and mat are measured from. The landscape is collected first and
 * then clipped to the opening. After that the work goes from back to front: frame, door leaf and
 * coat, floor, light, mat, boots and crumbs.
 */
import { clouds, hills, type Light, land, sky } from '@/scripts/pictures/kit/land';
import { contact, corners, grain, standing, sunlight } from '@/scripts/pictures/kit/light';
import { leafTree, wood } from '@/scripts/pictures/kit/plants';
import { boards, plaster } from '@/scripts/pictures/kit/room';
import { circle, type Drawing, group, line, path, rectangle, shape } from '@/scripts/pictures/kit/sheet';
import { chance, mix } from '@/server/chance';

export const draw: Drawing = sheet => {
  const { left, width, height } = sheet;
  const sill = height * 0.72;
  plaster(sheet, { x: left, y: 0, width, height: sill }, '#6c7a72', { x: 0, y: 300 });
  const door = { x: sheet.between(-300, -190), width: sheet.between(560, 640) };
  // Shared by the sky and the three stretches of land, so they agree on one light. Its source lies
  // 120 inside the right side of the doorway, which matches the sun patch leaning left on the
  // floor.
  const light: Light = {
    sky: ['#86b3c4', '#c5dad0', '#f5ead0'],
    air: '#dbe3cf',
    sun: '#fff3cf',
    from: { x: door.x + door.width - 120, y: 170 },
  };
  // The layers go from far to near, with distances 0.65, 0.35 and 0.12; a nearer one has to come
  // later to cover the foot of the one behind.
  const outside = sheet.collect(() => {
    sky(sheet, light, sill - 240);
    clouds(sheet, sill - 240, '#ffffff', 0.5, 71, 0.8);
    land(sheet, hills('trail far', sill - 330, 40, 380), {
      colour: '#5d8088',
      light,
      distance: 0.65,
      relief: 0.3,
    });
    land(sheet, hills('trail', sill - 240, 50, 420), {
      colour: '#5f7d52',
      light,
      distance: 0.35,
      relief: 0.6,
    });
    // The trees are spread over the width of the doorway alone, since the clip would hide those
    // planted elsewhere.
    wood(sheet, 'trail', () => sill - 200, {
      from: door.x,
      to: door.x + door.width,
      trees: 12,
      height: 120,
      colour: '#49683f',
      lit: '#b7c46a',
      side: 1,
      kind: leafTree,
    });
    land(sheet, () => sill - 190, { colour: '#7d9153', light, distance: 0.12, relief: 0.8 });
    const middle = door.x + door.width * 0.55;
    // The trail is 220 wide at the sill and shrinks to 12 at its far end. That end lies 2 above
    // the edge of the nearest land, so the path runs right up to the crest.
    sheet.draw(
      path(
        `M${middle - 90} ${sill} C${middle - 30} ${sill - 70} ${middle + 190} ${sill - 90} ${middle + 60} ${sill - 140} S${middle + 40} ${sill - 180} ${middle + 66} ${sill - 192} L${middle + 78} ${sill - 192} C${middle + 70} ${sill - 170} ${middle + 170} ${sill - 160} ${middle + 190} ${sill - 120} S${middle + 130} ${sill - 40} ${middle + 130} ${sill}Z`,
        '#c9ad7c',
      ),
    );
  });
  // The clip ends at the sill and starts at the top of the sheet, so the opening has posts at its
  // sides but no beam above.
  const hole = sheet.define('clipPath', '', rectangle(door.x, 0, door.width, sill, '#000'));
  sheet.draw(group(`clip-path="${hole}"`, outside));
  const frame = '#efe8d6';
  // The narrow darker strips lie along the inner edges of the posts and give them thickness.
  sheet.draw(
    rectangle(door.x - 44, 0, 44, sill, frame),
    rectangle(door.x - 10, 0, 10, sill, '#a9a896'),
    rectangle(door.x + door.width, 0, 44, sill, frame),
    rectangle(door.x + door.width, 0, 8, sill, '#c9c5b2'),
  );
  // The door itself stands open into the room.
  if (sheet.hasSides) {
    // The leaf hangs from the outer edge of the left post. Its panels grow away from the hinge,
    // the upper one from 330 to 350 high, because the free edge is nearer to the viewer.
    const hinge = door.x - 44;
    const leaf = [
      { x: hinge, y: -10 },
      { x: hinge - 230, y: -10 },
      { x: hinge - 230, y: sill + 74 },
      { x: hinge, y: sill },
    ];
    sheet.draw(
      shape(leaf, sheet.ramp({ x: hinge, y: 0 }, { x: hinge - 230, y: 0 }, ['#2b5560', '#3d7280'])),
      shape(
        [
          { x: hinge - 40, y: 40 },
          { x: hinge - 190, y: 30 },
          { x: hinge - 190, y: 380 },
          { x: hinge - 40, y: 370 },
        ],
        'none',
        'stroke="#1d3f49" stroke-width="7"',
      ),
      shape(
        [
          { x: hinge - 40, y: 440 },
          { x: hinge - 190, y: 456 },
          { x: hinge - 190, y: sill + 16 },
          { x: hinge - 40, y: sill - 36 },
        ],
        'none',
        'stroke="#1d3f49" stroke-width="7"',
      ),
      circle(hinge - 206, 430, 13, '#d9b264'),
    );
    const hook = door.x + door.width + 130;
    sheet.draw(rectangle(hook - 40, 150, 330, 26, '#8a6547'));
    // The peg comes before the coat. The collar's curve peaks at y 190, 4 above the lower end of
    // the peg, so the coat covers that end and appears to hang from it.
    sheet.draw(
      rectangle(hook + 20, 168, 9, 26, '#3b2c24'),
      path(
        `M${hook - 34} 230 Q${hook + 24} 150 ${hook + 84} 230 L${hook + 116} 560 Q${hook + 24} 590 ${hook - 66} 560Z`,
        sheet.ramp({ x: hook - 60, y: 0 }, { x: hook + 110, y: 0 }, ['#e5b045', '#c98d2a', '#8d5d1b']),
      ),
      line(
        [
          { x: hook + 24, y: 200 },
          { x: hook + 24, y: 574 },
        ],
        '#8d5d1b',
        5,
      ),
    );
  }
  boards(sheet, { x: left, y: sill, width, height: height - sill }, '#94704e', 4, true, 0.5);
  // The threshold goes over the joint between doorway and floor, from 10 above the sill to 14
  // below, and is as wide as the opening with both posts.
  sheet.draw(rectangle(door.x - 44, sill - 10, door.width + 88, 24, '#b89a72'));
  // The patch begins at the lower edge of the threshold. Its left side moves 260 to the left on
  // the way down and its right side 120, so the light slants and ends 140 wider than the door.
  sunlight(
    sheet,
    [
      [
        { x: door.x, y: sill + 14 },
        { x: door.x + door.width, y: sill + 14 },
        { x: door.x + door.width - 120, y: height },
        { x: door.x - 260, y: height },
      ],
    ],
    '#fff2cc',
    0.9,
    8,
  );
  // The back edge of the mat is 500 wide and the front 600. The dashed seam narrows in step, from
  // 540 to 452, so a change of one shape has to be carried over to the other.
  const mat = { x: door.x + door.width * 0.42, y: sill + 150 };
  sheet.draw(
    shape(
      [
        { x: mat.x - 250, y: mat.y - 54 },
        { x: mat.x + 250, y: mat.y - 54 },
        { x: mat.x + 300, y: mat.y + 50 },
        { x: mat.x - 300, y: mat.y + 50 },
      ],
      '#6a5540',
    ),
    shape(
      [
        { x: mat.x - 226, y: mat.y - 42 },
        { x: mat.x + 226, y: mat.y - 42 },
        { x: mat.x + 270, y: mat.y + 38 },
        { x: mat.x - 270, y: mat.y + 38 },
      ],
      'none',
      'stroke="#a98d66" stroke-width="6" stroke-dasharray="16 7"',
    ),
  );
  // One generator serves the mud on both boots and then the crumbs, so an extra draw anywhere
  // shifts the values that come after it.
  const random = chance('mud');
  // Builds one boot with its toe to the right. The point x, y lies on the ground beneath the
  // shaft; the parts are measured from it and the turn pivots on it, so a tilted boot keeps its
  // footing.
  const boot = (x: number, y: number, turn: number) => {
    const leather = sheet.ramp({ x: x - 60, y: y - 250 }, { x: x + 190, y }, [
      '#8a5430',
      '#b0703f',
      '#5a331d',
    ]);
    // The sole follows the leather to cover its lower edge, and the mud goes on last. In the laces
    // the squared term moves the left ends from x + 32 at the top to x + 70.4 at the fifth, so
    // they bend towards the toe where the shaft becomes the foot. The sole is notched 10 high
    // between heel and forefoot.
    const parts = [
      path(
        `M${x - 66} ${y - 262} Q${x} ${y - 280} ${x + 62} ${y - 258} L${x + 70} ${y - 140} Q${x + 100} ${y - 104} ${x + 160} ${y - 96} Q${x + 214} ${y - 84} ${x + 210} ${y - 26} H${x - 76} Q${x - 84} ${y - 150} ${x - 66} ${y - 262}Z`,
        leather,
      ),
      path(
        `M${x - 66} ${y - 262} Q${x} ${y - 280} ${x + 62} ${y - 258} L${x + 62} ${y - 238} Q${x} ${y - 256} ${x - 68} ${y - 238}Z`,
        '#3a2a22',
      ),
      path(
        `M${x + 62} ${y - 250} L${x + 70} ${y - 140} Q${x + 90} ${y - 116} ${x + 120} ${y - 106} L${x + 86} ${y - 92} Q${x + 40} ${y - 130} ${x + 36} ${y - 250}Z`,
        '#c98d57',
      ),
      ...[0, 1, 2, 3, 4].map(hole =>
        line(
          [
            { x: x + 32 + hole * hole * 2.4, y: y - 232 + hole * 31 },
            { x: x + 72 + hole * hole * 2.2, y: y - 226 + hole * 30 },
          ],
          '#d9402c',
          7,
          'stroke-linecap="round"',
        ),
      ),
      path(
        `M${x + 70} ${y - 246} q40 -26 54 6 q-16 24 -50 0 q30 34 20 62`,
        'none',
        'stroke="#d9402c" stroke-width="5"',
      ),
      path(
        `M${x - 84} ${y - 34} H${x + 216} Q${x + 222} ${y - 6} ${x + 206} ${y} H${x + 20} l-8 -10 h-34 l-6 10 H${x - 80}Z`,
        '#221a18',
      ),
      path(
        `M${x - 82} ${y - 36} Q${x - 30} ${y - 74} ${x + 30} ${y - 48} T${x + 150} ${y - 54} Q${x + 200} ${y - 64} ${x + 212} ${y - 36}Z`,
        '#7d6342',
      ),
      ...Array.from({ length: 22 }, () =>
        circle(x + random(-70, 200), y - random(30, 110), random(2, 8), '#7d6342'),
      ),
    ];
    return group(`transform="rotate(${turn} ${x} ${y})"`, ...parts);
  };
  // The second boot stands 170 further right and 42 lower, and comes second so that it overlaps
  // the one behind.
  for (const [at, up, turn] of [
    [-130, -8, 0],
    [40, 34, 2],
  ] as const) {
    // The shadow goes down before the boot. It is shifted 60 to the right because the boot reaches
    // 84 behind its ground point but 222 in front of it.
    contact(sheet, mat.x + at + 60, mat.y + up + 4, 320, 17, 0.6);
    standing(sheet, boot(mat.x + at, mat.y + up, turn), { x: mat.x + at, y: mat.y + up }, 0.5, 0.2, 0.4);
  }
  // The crumbs are scattered up to 330 left and 360 right of the mat's centre, past its front
  // corners at 300, so some can land on the floor. Coming after the boots, they may also lie over
  // the soles.
  for (let crumb = 0; crumb < 40; crumb++)
    sheet.draw(
      `<ellipse cx="${mat.x + random(-330, 360)}" cy="${mat.y + random(-30, 90)}" rx="${random(3, 11)}" ry="${random(2, 5)}" fill="${mix('#6a5236', '#8d7350', random())}"/>`,
    );
  corners(sheet, 0.42);
  grain(sheet);
};
