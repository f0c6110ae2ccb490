/*
 * Prints a ruled card with a bowl at the lower right and a question mark rising from it. The rules
 * are drawn first, so bowl and lettering cover them. Sizes and positions switch between a wide and
 * a narrow layout, while the question mark keeps one set of coordinates and is scaled to fit.
 */
import { imprint, ink, margin, paper } from '@/scripts/pictures/kit/print';
import { circle, type Drawing, group, line, path } from '@/scripts/pictures/kit/sheet';
import { bookish, title } from '@/scripts/pictures/kit/type';

/** An index card. What rises from the bowl is a question. */
export const draw: Drawing = sheet => {
  sheet.wash(ink.white);
  const { height, left, right, width } = sheet;
  const rule = height / 11;
  // Rows 0 and 1 are left out to form the head of the card. Row 2 is its thicker red line.
  for (let row = 2; row < 11; row++)
    sheet.draw(
      line(
        [
          { x: left, y: row * rule },
          { x: right, y: row * rule },
        ],
        row === 2 ? ink.brick : ink.sky,
        row === 2 ? 6 : 4,
      ),
    );
  const x = sheet.isWide ? right - 360 : right - 240;
  const bowl = sheet.isWide ? 250 : 176;
  const y = height - (sheet.isWide ? 260 : 190);
  const size = sheet.isWide ? 1 : 0.68;
  // The mark is drawn with its origin at the middle of the rim. Its dot ends 26 above the rim at
  // full size and about 18 at a scale of 0.68.
  sheet.draw(
    path(
      `M${x - bowl} ${y} H${x + bowl} C${x + bowl} ${y + bowl * 0.52} ${x + bowl * 0.55} ${y + bowl * 0.76} ${x + bowl * 0.4} ${y + bowl * 0.78} H${x - bowl * 0.4} C${x - bowl * 0.55} ${y + bowl * 0.76} ${x - bowl} ${y + bowl * 0.52} ${x - bowl} ${y}Z`,
      ink.brick,
    ),
    group(
      `transform="translate(${x} ${y}) scale(${size})"`,
      path(
        'M-118 -410 C-118 -570 128 -570 128 -410 C128 -300 0 -310 0 -170',
        'none',
        `stroke="${ink.night}" stroke-width="68" stroke-linecap="round"`,
      ),
      circle(0, -68, 42, ink.night),
    ),
  );
  // The wide box starts 60 below the red line and ends 70 above the bottom margin. The narrow one
  // ignores the rules and starts at the top margin.
  const box = sheet.isWide
    ? { x: left + margin, y: rule * 2 + 60, width: width * 0.55, height: height - rule * 2 - margin - 130 }
    : { x: left + margin, y: margin, width: width - margin * 2, height: 330 };
  title(sheet, ['Kitchen', 'Questions'], bookish, ink.night, box, {
    gap: 0.42,
    stand: sheet.isWide ? 'middle' : 'top',
  });
  imprint(sheet, 'Wednesdays', ink.night);
  paper(sheet);
};
