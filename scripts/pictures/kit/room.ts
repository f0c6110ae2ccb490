// Indoors: boards, plaster and brick, windows, and the table that things stand on.

import { chance, mix } from '@/server/chance';
import { hills, type Light, land, sky } from './land';
import { sunlight } from './light';
import { group, type Point, path, rectangle, type Sheet, shape } from './sheet';
import type { Box } from './type';

/** Grain of wood, running along or upright, laid over what is drawn below it. */
function fibres(sheet: Sheet, along: boolean, strength: number): string {
  // Low frequency in one direction and high in the other stretches the noise into streaks, roughly
  // 400 units long and 9 wide.
  const fine = along ? '0.0025 0.11' : '0.11 0.0025';
  // The filter's area is the whole sheet, so the last step cuts the grain to the shape it is
  // applied to. `strength` becomes its opacity.
  return sheet.filter(
    `<feTurbulence type="fractalNoise" baseFrequency="${fine}" numOctaves="4" seed="5"/>
     <feColorMatrix values="2.6 0 0 0 -0.8  2.6 0 0 0 -0.8  2.6 0 0 0 -0.8  0 0 0 0 ${strength}"/><feComposite in2="SourceAlpha" operator="in"/>`,
  );
}

/** Boards side by side, no two of the same tone. */
export function boards(
  sheet: Sheet,
  { x, y, width, height }: Box,
  colour: string,
  count: number,
  along = true,
  strength = 0.5,
): void {
  // Seeded by colour and count alone: the same boards come out in the same tones wherever they
  // lie.
  const random = chance(`${colour}${count}`);
  const step = (along ? height : width) / count;
  for (let board = 0; board < count; board++) {
    const tone = mix(colour, random() < 0.5 ? '#1d120c' : '#fff1d8', random(0, 0.12));
    const at = board * step;
    // The extra half unit closes the hairline between neighbours; the next board covers it.
    sheet.draw(
      along ? rectangle(x, y + at, width, step + 0.5, tone) : rectangle(x + at, y, step + 0.5, height, tone),
    );
    const seam = mix(colour, '#140c08', 0.55);
    sheet.draw(
      along
        ? rectangle(x, y + at, width, 2.2, seam, 'opacity="0.6"')
        : rectangle(x + at, y, 2.2, height, seam, 'opacity="0.6"'),
    );
  }
  // The grain goes over boards and seams in one piece. The black fill only gives the filter a
  // shape to work in; its colour never shows.
  sheet.draw(
    rectangle(
      x,
      y,
      width,
      height,
      '#000',
      `filter="${fibres(sheet, along, strength)}" style="mix-blend-mode:soft-light"`,
    ),
  );
}

/** A floor of boards that run away from us to a point on the wall's foot line. */
export function floor(sheet: Sheet, top: number, colour: string, vanishing: Point, count = 16): void {
  const random = chance(`floor${colour}`);
  const { left, width, height } = sheet;
  // How much wider a board is at the lower edge than at the wall. With `top` 600, the vanishing
  // point at 500 and a height of 1000 it is 5, so a board of 75 ends 375 wide. The vanishing point
  // must lie above `top`; level with it, this divides by zero.
  const spread = (height - vanishing.y) / (top - vanishing.y);
  const step = (width * 1.2) / count / 1;
  // Starts over a sheet's width outside the left edge, and the loop runs as far past the right: a
  // width of 1000 with 16 boards and the vanishing point in the middle begins at -1600.
  const first = vanishing.x - (Math.ceil((vanishing.x - left) / step) + 1) * step - width;
  for (let x = first; x < sheet.right + width; x += step) {
    // Carries a place on the wall's foot line to the lower edge. Neighbours share this reckoning,
    // so their slanting sides meet.
    const near = (at: number) => vanishing.x + (at - vanishing.x) * spread;
    const tone = mix(colour, random() < 0.5 ? '#1d120c' : '#fff1d8', random(0, 0.1));
    sheet.draw(
      shape(
        [
          { x, y: top },
          { x: x + step + 0.6, y: top },
          { x: near(x + step) + 1, y: height },
          { x: near(x), y: height },
        ],
        tone,
      ),
    );
  }
  sheet.draw(
    rectangle(
      left,
      top,
      width,
      height - top,
      sheet.down(top, height, [
        ['#0a0604', 0, 0.34],
        ['#0a0604', 0.5, 0.06],
        ['#0a0604', 1, 0.2],
      ]),
    ),
  );
}

export function plaster(
  sheet: Sheet,
  { x, y, width, height }: Box,
  colour: string,
  light: Point,
  glow = '#fff4dc',
): void {
  // The glow is measured in the sheet's units and not in the box's, so `light` may lie outside the
  // wall and adjoining walls can share one light.
  const reach = Math.max(sheet.width, sheet.height) * 0.85;
  sheet.draw(
    rectangle(x, y, width, height, colour),
    rectangle(
      x,
      y,
      width,
      height,
      sheet.glow(light, reach, [
        [glow, 0, 0.55],
        [glow, 0.4, 0.2],
        ['#1a1c2c', 1, 0.38],
      ]),
    ),
  );
}

export function bricks(sheet: Sheet, { x, y, width, height }: Box, colour: string, size = 58): void {
  const random = chance(`bricks${colour}`);
  const tall = size * 0.38;
  // The mortar: bricks are laid over it with 2 units left free on each side. At size 58 a whole
  // brick is 54 long and about 18 high.
  sheet.draw(rectangle(x, y, width, height, mix(colour, '#2a2220', 0.5)));
  const rows: string[] = [];
  for (let row = 0; row * tall < height; row++) {
    // Odd rows start half a brick further left, which staggers the joints; the two limits below
    // trim bricks to the wall.
    for (let at = x - (row % 2 ? size / 2 : 0); at < x + width; at += size) {
      const from = Math.max(x, at + 2);
      const to = Math.min(x + width, at + size - 2);
      // Skips bricks that trimming leaves without length, before any random draw is spent on them.
      if (to <= from) continue;
      const tone = mix(colour, random() < 0.5 ? '#2b1a18' : '#f0c7a2', random(0, 0.22));
      rows.push(
        rectangle(
          from,
          y + row * tall + 2,
          to - from,
          Math.min(tall - 4, y + height - (y + row * tall) - 2),
          tone,
        ),
      );
    }
  }
  sheet.draw(...rows);
}

interface Pane extends Box {
  columns: number;
  rows: number;
  frame: string;
}

/** A window: what is outside, clipped to its panes, with bars, a sill and the depth of the wall. */
export function window(
  sheet: Sheet,
  { x, y, width, height, columns, rows, frame }: Pane,
  outside: () => void,
): void {
  // The clip is defined outside `collect`, so it stands on the sheet before the group that refers
  // to it.
  const hole = sheet.define('clipPath', '', rectangle(x, y, width, height, '#000'));
  // `outside` must draw on this same sheet and finish before it returns: only what lands there
  // during the call is caught and clipped.
  const view = sheet.collect(outside);
  const bar = Math.max(5, width * 0.028);
  const bars: string[] = [];
  // Bars stand between panes, so 3 columns need 2 bars and 1 column none.
  for (let column = 1; column < columns; column++)
    bars.push(rectangle(x + (width / columns) * column - bar / 2, y, bar, height, frame));
  for (let level = 1; level < rows; level++)
    bars.push(rectangle(x, y + (height / rows) * level - bar / 2, width, bar, frame));
  const edge = bar * 2.2;
  const shade = mix(frame, '#141a28', 0.4);
  // The view lies lowest, then bars and frame. The even-odd rule leaves the frame's inner
  // rectangle open. The dark strips along the top and left give the wall its depth, so they must
  // come after the frame.
  sheet.draw(
    group(`clip-path="${hole}"`, view),
    ...bars,
    path(
      `M${x - edge} ${y - edge} H${x + width + edge} V${y + height + edge} H${x - edge}Z M${x} ${y} V${y + height} H${x + width} V${y}Z`,
      frame,
      'fill-rule="evenodd"',
    ),
    rectangle(x, y, width, bar * 0.7, shade),
    rectangle(x, y, bar * 0.7, height, shade),
    rectangle(x - edge * 1.8, y + height + edge, width + edge * 3.6, edge * 1.1, mix(frame, '#ffffff', 0.2)),
    rectangle(x - edge * 1.8, y + height + edge * 2.1, width + edge * 3.6, edge * 0.4, shade),
  );
}

/** The sea as a window shows it. */
export function seaView(sheet: Sheet, horizon: number, light: Light, deep: string): void {
  sky(sheet, light, horizon);
  land(sheet, hills('view', horizon - 22, 20, 260), {
    colour: '#3f5f70',
    light,
    distance: 0.6,
    relief: 0,
    foot: horizon,
  });
  // Painted last, over whatever sky and land reach below the horizon. The colour deepens for 260
  // units and then stays as it is.
  sheet.draw(
    rectangle(
      sheet.left,
      horizon,
      sheet.width,
      sheet.height,
      sheet.down(horizon, horizon + 260, [mix(deep, light.air, 0.5), deep]),
    ),
  );
}

/** A table before a wall, both in the light of a window on the left. */
export function table(sheet: Sheet, edge: number, wall: string, wood: string): void {
  const { left, width, height } = sheet;
  plaster(sheet, { x: left, y: 0, width, height: edge }, wall, { x: left, y: edge * 0.3 });
  const size = sheet.between(170, 210);
  const x = sheet.between(-250, -240);
  const falls: { x: number; y: number }[][] = [];
  for (const column of [0, 1]) {
    for (const level of [0, 1, 2]) {
      // Each pane drops 42 from left to right. The second column sits 46 lower because the slant
      // goes on across the gap of 18: 42 × 188 / 170 is about 46.
      const from = {
        x: x + column * (size + 18),
        y: edge - size * 2.9 + level * (size * 0.92) + column * 46,
      };
      falls.push([
        from,
        { x: from.x + size, y: from.y + 42 },
        { x: from.x + size, y: from.y + 42 + size * 0.84 },
        { x: from.x, y: from.y + size * 0.84 },
      ]);
    }
  }
  // Must come before the boards: the lowest pane ends some 42 to 51 units below the wall's edge,
  // and the table has to cover that part.
  sunlight(sheet, falls, '#fff3d0', 0.85, 5);
  boards(sheet, { x: left, y: edge, width, height: height - edge }, wood, 5);
  // A pool of light on the boards, then a narrow shadow across the joint, 10 units up the wall and
  // 4 onto the table.
  sheet.draw(
    rectangle(
      left,
      edge,
      width,
      height - edge,
      sheet.glow({ x: left + width * 0.3, y: edge + 60 }, width * 0.7, [
        ['#fff0cf', 0, 0.42],
        ['#fff0cf', 0.5, 0.08],
        ['#0c0810', 1, 0.4],
      ]),
    ),
    rectangle(
      left,
      edge - 10,
      width,
      14,
      sheet.down(edge - 10, edge + 4, [
        ['#140c0c', 0, 0],
        ['#140c0c', 1, 0.45],
      ]),
    ),
  );
}
