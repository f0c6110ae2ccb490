/*
 * Hangs coloured stripes from above the top edge into a round black well, then darkens the well
 * from its upper part downwards so that the stripes sink out of sight. The same circle serves as
 * the well and as the clip that holds the shade inside it. The title stands beside the well on a
 * wide sheet and inside it otherwise, where no imprint is set.
 */
import { imprint, ink, margin, paper } from '@/scripts/pictures/kit/print';
import { circle, type Drawing, group, rectangle } from '@/scripts/pictures/kit/sheet';
import { bookish, title } from '@/scripts/pictures/kit/type';

/** Every colour of the coat runs down into the dark. */
export const draw: Drawing = sheet => {
  sheet.wash(ink.white);
  const well = sheet.isWide
    ? { x: sheet.right - 470, y: 600, r: 370 }
    : { x: 0, y: sheet.height - 440, r: 430 };
  const colours = [ink.brick, ink.lamp, ink.sea, ink.clay, ink.night];
  const stripe = 44;
  // A radius of 370 gives 17 - 2 = 15 stripes, 660 units across a well of 740, so the outer
  // stripes stay clear of its sides.
  const count = Math.round((well.r * 2) / stripe) - 2;
  const stripes: string[] = [];
  for (let index = 0; index < count; index++) {
    const x = well.x - (count * stripe) / 2 + index * stripe;
    // The ends fall between 150 above the centre and 30 below it, within the span of the shade,
    // which turns fully black at 40 below.
    const depth = well.y + Math.sin((index + 0.5) * 2.4) * 90 - 60;
    stripes.push(rectangle(x, -10, stripe + 0.5, depth + 10, colours[index % colours.length]!));
  }
  sheet.draw(circle(well.x, well.y, well.r, ink.black), ...stripes);
  const front = sheet.define('clipPath', '', circle(well.x, well.y, well.r, '#000'));
  const shade = sheet.down(well.y - well.r * 0.75, well.y + 40, [
    [ink.black, 0, 0],
    [ink.black, 1, 1],
  ]);
  sheet.draw(
    group(`clip-path="${front}"`, rectangle(well.x - well.r, well.y - well.r, well.r * 2, well.r * 2, shade)),
  );
  if (sheet.isWide) {
    const box = {
      x: sheet.left + margin,
      y: margin,
      width: sheet.width * 0.47,
      height: sheet.height - margin * 2 - 70,
    };
    title(sheet, ['The Coat', 'and the', 'Well'], bookish, ink.black, box, { gap: 0.34 });
    imprint(sheet, 'Genesis 37–50', ink.black);
  } else {
    const box = { x: -345, y: well.y - 70, width: 690, height: 320 };
    title(sheet, ['The Coat', 'and the Well'], bookish, ink.white, box, { align: 'middle', gap: 0.42 });
  }
  paper(sheet);
};
