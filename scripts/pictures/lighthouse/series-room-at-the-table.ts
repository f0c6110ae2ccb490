/*
 * Prints a long table from above with chairs on both sides, one of them drawn back and tilted.
 * Chairs are drawn first and the table over them, which hides their front edges and makes them
 * look pushed in. The title then fills the table top.
 */
import { imprint, ink, margin, paper } from '@/scripts/pictures/kit/print';
import { type Drawing, group, rectangle } from '@/scripts/pictures/kit/sheet';
import { sturdy, title } from '@/scripts/pictures/kit/type';

/** One long table from above. The chair that is pulled out is the one that is still free. */
export const draw: Drawing = sheet => {
  sheet.wash(ink.brick);
  const { width, height, left } = sheet;
  const top = height * (sheet.isWide ? 0.29 : 0.27);
  const bottom = height * (sheet.isWide ? 0.71 : 0.73);
  const places = sheet.isWide ? 7 : 5;
  const step = width / places;
  const chair = step * 0.56;
  for (let place = 0; place < places; place++) {
    const x = left + step * (place + 0.5);
    // The second place from the right: index 5 of 7, or 3 of 5.
    const isFree = place === places - 2;
    const pulledOut = group(`transform="rotate(14 ${x} ${top - 90})"`, seat(x, top - 112, chair, ink.lamp));
    // Each tucked chair has its centre 0.34 of its size outside the table edge, so 0.16 of it
    // disappears underneath.
    sheet.draw(
      isFree ? pulledOut : seat(x, top - chair * 0.34, chair, ink.night),
      seat(x, bottom + chair * 0.34, chair, ink.night),
    );
  }
  sheet.draw(rectangle(left, top, width, bottom - top, ink.white));
  const box = { x: left + margin, y: top + 48, width: width - margin * 2, height: bottom - top - 96 };
  title(sheet, sheet.isWide ? ['Room at the Table'] : ['Room at', 'the Table'], sturdy, ink.night, box, {
    align: 'middle',
    stand: 'middle',
    gap: 0.36,
  });
  imprint(sheet, 'Luke', ink.white, 'left', height - 40);
  paper(sheet);
};

/**
 * Takes the centre of the chair, not its corner, which keeps the offsets from the table edge the
 * same on both sides.
 */
function seat(x: number, y: number, size: number, fill: string): string {
  return rectangle(x - size / 2, y - size / 2, size, size, fill, `rx="${size * 0.2}"`);
}
