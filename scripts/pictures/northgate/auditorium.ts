import { corners, grain } from '@/scripts/pictures/kit/light';
import { circle, type Drawing, path, rectangle, shape } from '@/scripts/pictures/kit/sheet';
import { mix } from '@/server/chance';

export const draw: Drawing = sheet => {
  const { height, left, width } = sheet;
  const stage = height * 0.56;
  sheet.wash(sheet.down(0, height, ['#0d1226', '#1a2348', '#0a0d1c']));
  sheet.draw(
    rectangle(
      -width * 0.32,
      150,
      width * 0.64,
      stage - 190,
      sheet.down(150, stage, ['#3f62e0', '#7f6fd8', '#f0a58a']),
    ),
  );
  sheet.draw(
    path(
      `M-90 ${stage - 60} V${stage - 210} a90 90 0 0 1 180 0 V${stage - 60} h-38 V${stage - 206} a52 52 0 0 0 -104 0 V${stage - 60}Z`,
      '#fff',
      'opacity="0.92"',
    ),
  );
  const soft = sheet.filter('<feGaussianBlur stdDeviation="14"/>');
  const lamps = sheet.hasSides ? 9 : 6;
  for (let lamp = 0; lamp < lamps; lamp++) {
    const x = left + (width / lamps) * (lamp + 0.5);
    const to = x * 0.35 + (lamp % 2 ? 90 : -90);
    const colour = ['#8fa8ff', '#ffd2a8', '#c3b0ff'][lamp % 3]!;
    sheet.draw(
      shape(
        [
          { x: x - 8, y: 50 },
          { x: x + 8, y: 50 },
          { x: to + 120, y: stage },
          { x: to - 120, y: stage },
        ],
        sheet.down(50, stage, [
          [colour, 0, 0.6],
          [colour, 1, 0.04],
        ]),
        `filter="${soft}" style="mix-blend-mode:screen"`,
      ),
      circle(x, 48, 11, '#f6f4ff'),
    );
  }
  sheet.draw(
    rectangle(left, 30, width, 12, '#05070f'),
    rectangle(left, stage - 34, width, 50, '#10152a'),
    rectangle(left, stage - 36, width, 5, '#b9a6c8'),
  );
  const rows = 8;
  for (let at = 0; at < rows; at++) {
    const share = at / (rows - 1);
    const s = 0.3 + share ** 1.3 * 1.1;
    const y = stage + 40 + share ** 1.5 * (height - stage + 40);
    const gap = 92 * s;
    const seats = Math.ceil(width / gap) + 2;
    for (let seat = 0; seat < seats; seat++) {
      const x = (seat - seats / 2 + (at % 2 ? 0.5 : 0)) * gap;
      if (Math.abs(x + gap / 2) < 60 * s + 20) continue;
      sheet.draw(
        path(
          `M${x + 4 * s} ${y + 70 * s} V${y - 40 * s} q${42 * s} ${-26 * s} ${84 * s} 0 V${y + 70 * s}Z`,
          mix('#24305f', '#0b0f22', share * 0.6),
        ),
        path(
          `M${x + 4 * s} ${y - 40 * s} q${42 * s} ${-26 * s} ${84 * s} 0`,
          'none',
          `stroke="#a9a3dc" stroke-width="${3 * s}" opacity="0.75"`,
        ),
      );
    }
  }
  corners(sheet, 0.5);
  grain(sheet);
};
