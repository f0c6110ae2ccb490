/*
 * Fills one part of a plain sheet with upright bars and sets the title in the other: side by side
 * on a wide sheet, otherwise title above and reeds below. `top`, `from` and `box` must agree on
 * that split.
 */
import { imprint, margin, paper } from '@/scripts/pictures/kit/print';
import { type Drawing, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { bookish, title } from '@/scripts/pictures/kit/type';

/** Reeds in a row, as in an accordion. One of them has given way. */
export const draw: Drawing = sheet => {
  const { left, right, width, height } = sheet;
  sheet.wash('#dfe3bd');
  const top = sheet.isWide ? 90 : height * 0.5;
  const from = sheet.isWide ? left + width * 0.5 : left;
  const step = 74;
  // The loop has to reach this index for a reed to bend: 7 * 74 = 518 must lie within the wide
  // sheet's right half.
  const bent = sheet.isWide ? 7 : 8;
  for (let reed = 0; from + reed * step < right; reed++) {
    const x = from + reed * step + 12;
    // Reed 4 is the tallest; each step away lowers the top by 16, so reed 0 starts 64 lower.
    const up = top + Math.abs(reed - 4) * 16;
    if (reed !== bent) sheet.draw(rectangle(x, up, 46, height, reed % 2 ? '#3f6b35' : '#2b4a2b'));
    else
      sheet.draw(
        path(
          `M${x} ${height + 10} V${up + 200} L${x + 118} ${up + 44} L${x + 152} ${up + 74} L${x + 46} ${up + 214} V${height + 10}Z`,
          '#d9662f',
        ),
      );
  }
  const box = {
    x: left + margin,
    y: margin,
    width: sheet.isWide ? width * 0.42 : width - margin * 2,
    height: (sheet.isWide ? height : height * 0.5) - margin * 2 - 20,
  };
  title(sheet, sheet.isWide ? ['A', 'Bruised', 'Reed'] : ['A Bruised', 'Reed'], bookish, '#23391f', box, {
    gap: 0.34,
  });
  if (sheet.isWide) imprint(sheet, 'Isaiah 42', '#23391f');
  paper(sheet);
};
