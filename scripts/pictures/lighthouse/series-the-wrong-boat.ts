/*
 * Divides the sheet at a waterline, with a boat on it and a fish filling the water below. The fish
 * is built from a few measures, nose, tail, root, middle and girth, and the title box is derived
 * from them too, so the text stays in the body when the fish changes size.
 */
import { imprint, ink, paper } from '@/scripts/pictures/kit/print';
import { circle, type Drawing, path, rectangle, shape } from '@/scripts/pictures/kit/sheet';
import { sturdy, title } from '@/scripts/pictures/kit/type';

/** A small boat goes one way, a large fish the other. */
export const draw: Drawing = sheet => {
  sheet.wash(ink.sky);
  const { height, left, right, width } = sheet;
  const sea = height * (sheet.isWide ? 0.25 : 0.27);
  sheet.draw(rectangle(left, sea, width, height, ink.sea));
  const boat = sheet.isWide ? right - 420 : right - 300;
  // The hull reaches 26 below the waterline and is drawn after the sea, so it shows in front of
  // the water.
  sheet.draw(
    path(`M${boat - 90} ${sea - 34} H${boat + 110} L${boat + 70} ${sea + 26} H${boat - 66}Z`, ink.brick),
    shape(
      [
        { x: boat + 6, y: sea - 46 },
        { x: boat + 6, y: sea - 190 },
        { x: boat + 96, y: sea - 46 },
      ],
      ink.white,
    ),
    shape(
      [
        { x: boat - 8, y: sea - 46 },
        { x: boat - 8, y: sea - 160 },
        { x: boat - 66, y: sea - 46 },
      ],
      ink.white,
    ),
  );
  const nose = left + (sheet.isWide ? 90 : 44);
  // On a wide sheet the tail ends 40 inside the right edge; otherwise it runs 60 past it and is
  // cut off.
  const tail = right + (sheet.isWide ? -40 : 60);
  const middle = (sea + height) / 2 + (sheet.isWide ? 0 : 10);
  const girth = (height - sea) * (sheet.isWide ? 0.46 : 0.43);
  const root = tail - (sheet.isWide ? 300 : 190);
  // The lower outline repeats the upper one backwards with the offsets from the middle reversed,
  // so a change to one curve needs the same change in its partner.
  sheet.draw(
    path(
      `M${nose} ${middle + 10} C${nose + 130} ${middle - girth * 1.15} ${root - 320} ${middle - girth * 1.25} ${root} ${middle - 34}
       L${tail} ${middle - girth * 0.72} Q${tail - 90} ${middle} ${tail} ${middle + girth * 0.72} L${root} ${middle + 34}
       C${root - 320} ${middle + girth * 1.25} ${nose + 130} ${middle + girth * 1.15} ${nose} ${middle + 10}Z`,
      ink.night,
    ),
    circle(nose + (sheet.isWide ? 150 : 108), middle - girth * 0.22, 17, ink.lamp),
  );
  // Starting 0.55 of the girth above the middle with a height of 1.1 centres the box on the body.
  // It ends 170 or 100 short of the tail's root.
  const box = {
    x: nose + (sheet.isWide ? 250 : 170),
    y: middle - girth * 0.55,
    width: root - nose - (sheet.isWide ? 420 : 270),
    height: girth * 1.1,
  };
  title(sheet, sheet.isWide ? ['The Wrong', 'Boat'] : ['The', 'Wrong', 'Boat'], sturdy, ink.white, box, {
    stand: 'middle',
    gap: 0.32,
  });
  imprint(sheet, 'Jonah', ink.white, 'left', height - 34);
  paper(sheet);
};
