/*
 * Prints an arrow whose shaft is a row of uneven stones, with the title above it. The space
 * between the left edge and the head is divided by the number of stones, so the row always reaches
 * the head. Small random shifts and turns keep the stones from looking mechanical.
 */
import { imprint, ink, margin, paper } from '@/scripts/pictures/kit/print';
import { type Drawing, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { broad, title } from '@/scripts/pictures/kit/type';
import { chance } from '@/server/chance';

/** An arrow laid out of stepping stones. */
export const draw: Drawing = sheet => {
  sheet.wash(ink.white);
  const { height, left, right, width } = sheet;
  const y = height - (sheet.isWide ? 310 : 320);
  const head = sheet.isWide ? 230 : 200;
  const stones = sheet.isWide ? 9 : 5;
  // The first stone starts beyond the left edge, as if the path came from outside.
  const from = left - 40;
  const to = right - margin - head;
  const step = (to - from) / stones;
  const random = chance('stones');
  for (let stone = 0; stone < stones; stone++) {
    const x = from + stone * step;
    const lift = random(-12, 12);
    // Each stone fills 86% of its step, leaving a gap, and tilts by up to 4 degrees around a point
    // on the arrow's axis.
    sheet.draw(
      rectangle(
        x,
        y - 84 + lift,
        step * 0.86,
        168,
        ink.brick,
        `rx="${34 + random(0, 20)}" transform="rotate(${random(-4, 4)} ${x + step / 2} ${y})"`,
      ),
    );
  }
  // The thick stroke in the fill colour rounds the corners and adds 11 on every side.
  sheet.draw(
    path(
      `M${to + 10} ${y - head} L${right - margin} ${y} L${to + 10} ${y + head} Q${to + 50} ${y} ${to + 10} ${y - head}Z`,
      ink.brick,
      `stroke="${ink.brick}" stroke-width="22" stroke-linejoin="round"`,
    ),
  );
  // Ends 30 above the upper corner of the arrowhead.
  const box = { x: left + margin, y: margin, width: width - margin * 2, height: y - head - margin - 30 };
  title(sheet, sheet.isWide ? ['Straightway'] : ['Straight', 'way'], broad, ink.night, box, { gap: 0.36 });
  imprint(sheet, 'Mark', ink.night, 'left', height - 40);
  paper(sheet);
};
