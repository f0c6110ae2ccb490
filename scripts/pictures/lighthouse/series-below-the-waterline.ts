/*
 * Prints a ship's hull seen head on, with the title split by the water: two words above it and one
 * below. The hull is symmetrical about x = 0, and the same outline is drawn twice in different
 * colours, so the two halves meet exactly at the waterline.
 */
import { imprint, ink, margin, paper } from '@/scripts/pictures/kit/print';
import { type Drawing, group, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { sturdy, title } from '@/scripts/pictures/kit/type';

/** A hull from ahead: what keeps it upright is what nobody sees. */
export const draw: Drawing = sheet => {
  sheet.wash(ink.white);
  const water = sheet.height * (sheet.isWide ? 0.34 : 0.36);
  const keel = sheet.height - (sheet.isWide ? 40 : 60);
  const beam = sheet.isWide ? 560 : 440;
  const deck = water - (sheet.isWide ? 150 : 160);
  const hull = (fill: string) =>
    path(
      `M${-beam} ${deck} C${-beam * 0.98} ${water + 250} ${-beam * 0.34} ${keel - 170} -16 ${keel - 70} V${keel} H16 V${keel - 70} C${beam * 0.34} ${keel - 170} ${beam * 0.98} ${water + 250} ${beam} ${deck} Q0 ${deck + 50} ${-beam} ${deck}Z`,
      fill,
    );
  // Limits the second hull to the part below the water. The rectangle is a full sheet high and
  // simply runs past the bottom.
  const under = sheet.define('clipPath', '', rectangle(sheet.left, water, sheet.width, sheet.height, '#000'));
  // The sea hides the lower part of the brick hull, and the clipped dark hull then goes on top of
  // the sea.
  sheet.draw(hull(ink.brick), rectangle(sheet.left, water, sheet.width, sheet.height, ink.deep));
  sheet.draw(group(`clip-path="${under}"`, hull(ink.night)));
  // The box ends 20 above the water. On a wide sheet it is only 150 - 72 = 78 high.
  title(
    sheet,
    ['Below the'],
    sturdy,
    ink.white,
    { x: -beam * 0.6, y: deck + 52, width: beam * 1.2, height: water - deck - 72 },
    { align: 'middle', stand: 'middle' },
  );
  const word = {
    x: sheet.left + margin,
    y: water + 60,
    width: sheet.width - margin * 2,
    height: sheet.isWide ? 260 : 200,
  };
  title(sheet, ['Waterline'], sturdy, ink.white, word, { align: 'middle' });
  imprint(sheet, 'Matthew 5–7', ink.white);
  paper(sheet);
};
