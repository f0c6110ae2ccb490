/*
 * Prints a plumb line with a heavy bob and sets the title just to the right of the string. The x
 * of the string fixes the left edge of the text box, so moving it also narrows or widens the room
 * for the letters.
 */
import { imprint, ink, margin, paper } from '@/scripts/pictures/kit/print';
import { type Drawing, line, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { broad, sturdy, title } from '@/scripts/pictures/kit/type';

/** The letters keep to the plumb line. */
export const draw: Drawing = sheet => {
  sheet.wash(ink.white);
  const x = sheet.left + (sheet.isWide ? sheet.width * 0.2 : 118);
  // The bob hangs 240 below this point, so its tip ends 30 above the bottom on a wide sheet and 50
  // on a narrow one.
  const end = sheet.height - (sheet.isWide ? 270 : 290);
  const bob = sheet.isWide ? 82 : 78;
  sheet.draw(
    line(
      [
        { x, y: 0 },
        { x, y: end },
      ],
      ink.black,
      9,
    ),
    rectangle(x - 22, end - 20, 44, 34, ink.black, 'rx="5"'),
    path(
      `M${x - bob} ${end + 14} H${x + bob} C${x + bob} ${end + 110} ${x + 16} ${end + 170} ${x} ${end + 240} C${x - 16} ${end + 170} ${x - bob} ${end + 110} ${x - bob} ${end + 14}Z`,
      ink.brick,
    ),
  );
  const box = {
    x: x + 34,
    y: sheet.isWide ? margin + 10 : margin + 16,
    width: sheet.right - margin - x - 34,
    height: end - margin - 60,
  };
  // The narrow layout changes the stretch on a copy, leaving the shared style as it is.
  title(sheet, ['Plain', 'speech'], sheet.isWide ? broad : { ...sturdy, stretch: 88 }, ink.black, box, {
    gap: 0.42,
  });
  imprint(sheet, 'James', ink.black, 'right');
  paper(sheet);
};
