/*
 * Prints a poster of a boat under two sails on a striped brick ground, with the title at the top.
 * Mast, tip and tack are worked out first, and the sails and hull are drawn from those points, so
 * a change to one moves the shapes together. Paper texture comes last, over the lettering.
 */
import { imprint, ink, margin, paper } from '@/scripts/pictures/kit/print';
import { type Drawing, line, path } from '@/scripts/pictures/kit/sheet';
import { broad, sturdy, title } from '@/scripts/pictures/kit/type';

/** A sail as close to the wind as it will go. */
export const draw: Drawing = sheet => {
  sheet.wash(ink.brick);
  const { height, left, right } = sheet;
  const mast = sheet.isWide ? right - 330 : right - 210;
  for (let row = 0; row < 9; row++) {
    // Spacing follows the sheet height: at 840 the stripes lie 100 apart.
    const y = 60 + row * (height / 8.4);
    sheet.draw(
      line(
        [
          { x: left, y },
          { x: right, y },
        ],
        '#b63d22',
        10,
      ),
    );
  }
  // On a narrow sheet the sail starts 600 above the bottom, which leaves the upper part to the
  // title.
  const tip = { x: mast + 90, y: sheet.isWide ? 40 : height - 600 };
  const tack = { x: mast - 70, y: height - 110 };
  // Dark sail and hull overlap the white sail, so they come after it.
  sheet.draw(
    path(
      `M${tip.x} ${tip.y} C${tip.x - 200} ${tip.y + (height - tip.y) * 0.3} ${tack.x - 420} ${tip.y + (height - tip.y) * 0.6} ${tack.x - 520} ${height - 190} L${tack.x} ${tack.y}Z`,
      ink.white,
    ),
    path(
      `M${tip.x + 26} ${tip.y + 60} L${tack.x + 30} ${tack.y} L${tack.x + 230} ${tack.y - 60} C${tack.x + 210} ${tip.y + (height - tip.y) * 0.55} ${tip.x + 90} ${tip.y + (height - tip.y) * 0.3} ${tip.x + 26} ${tip.y + 60}Z`,
      ink.night,
    ),
    path(
      `M${tack.x - 420} ${height - 84} L${tack.x + 250} ${height - 84} L${tack.x + 170} ${height + 10} H${tack.x - 330}Z`,
      ink.night,
    ),
  );
  const lines = ['Against', 'the Wind'];
  const box = sheet.isWide
    ? { x: left + margin, y: margin, width: sheet.width * 0.52, height: 420 }
    : { x: left + margin, y: margin, width: sheet.width - margin * 2, height: 290 };
  title(sheet, lines, sheet.isWide ? broad : sturdy, ink.lamp, box, { gap: 0.3 });
  imprint(sheet, 'Acts', ink.white);
  paper(sheet);
};
