/*
 * Prints an empty white page inside a coloured border and sets the title in that border: along the
 * top, down the right side and along the bottom. The border width decides the page, the letter
 * height and the position of the turned words, so they stay in step.
 */
import { ink, paper } from '@/scripts/pictures/kit/print';
import { type Drawing, group, rectangle } from '@/scripts/pictures/kit/sheet';
import { block, title } from '@/scripts/pictures/kit/type';

/** The page is empty. Everything that matters stands around it. */
export const draw: Drawing = sheet => {
  sheet.wash(ink.sea);
  const { height, left, right, width } = sheet;
  const edge = sheet.isWide ? 225 : 210;
  sheet.draw(rectangle(left + edge, edge, width - edge * 2, height - edge * 2, ink.white));
  const letterHeight = edge - 84;
  title(sheet, ['People'], block, ink.white, {
    x: left + 42,
    y: 42,
    width: width - 84,
    height: letterHeight,
  });
  title(
    sheet,
    ['Margins'],
    block,
    ink.white,
    { x: left + 42, y: height - 56 - letterHeight, width: width - 84, height: letterHeight },
    { align: 'right' },
  );
  // Collected instead of placed directly, because the group below has to turn it. The box is
  // centred on the origin and as wide as the page is high.
  const side = sheet.collect(() =>
    title(
      sheet,
      ['in the'],
      block,
      ink.lamp,
      {
        x: -(height - edge * 2) / 2,
        y: -letterHeight / 2,
        width: height - edge * 2,
        height: letterHeight,
      },
      { align: 'middle' },
    ),
  );
  // Rotation applies first, then the move to the middle of the right border.
  sheet.draw(group(`transform="translate(${right - edge / 2} ${height / 2}) rotate(90)"`, side));
  paper(sheet);
};
