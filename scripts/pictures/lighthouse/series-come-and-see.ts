/*
 * Prints an open door with a widening beam of light, and sets three words inside the beam. Each
 * word gets the width of the light at its own height, and the height it really takes decides where
 * the next one starts, so the words have to be set from top to bottom.
 */
import { imprint, ink, margin, paper } from '@/scripts/pictures/kit/print';
import { circle, type Drawing, rectangle, shape } from '@/scripts/pictures/kit/sheet';
import { sturdy, title } from '@/scripts/pictures/kit/type';

/** The words stand in the light that falls through the door, larger the nearer they come. */
export const draw: Drawing = sheet => {
  sheet.wash(ink.deep);
  const { height } = sheet;
  const sill = height * (sheet.isWide ? 0.33 : 0.36);
  const door = { width: sheet.isWide ? 190 : 180, top: sheet.isWide ? 40 : 50 };
  const reach = sheet.isWide ? sheet.width * 0.47 : sheet.width * 0.56;
  sheet.draw(
    shape(
      [
        { x: -door.width / 2, y: sill },
        { x: door.width / 2, y: sill },
        { x: reach, y: height },
        { x: -reach, y: height },
      ],
      ink.lamp,
    ),
    rectangle(-door.width / 2, door.top, door.width, sill - door.top, ink.white),
    shape(
      [
        { x: -door.width / 2, y: door.top },
        { x: -door.width / 2 - 92, y: door.top + 26 },
        { x: -door.width / 2 - 92, y: sill + 44 },
        { x: -door.width / 2, y: sill },
      ],
      ink.brick,
    ),
    circle(-door.width / 2 - 76, (door.top + sill) / 2 + 40, 7, ink.white),
  );
  // Grows evenly from the door width at the sill to twice the reach at the bottom. With a door of
  // 190 and a reach of 470, halfway down gives 565.
  const litAt = (y: number) => door.width + ((y - sill) / (height - sill)) * (reach * 2 - door.width);
  let y = sill + height * 0.05;
  for (const [word, tall] of [
    ['Come', 0.12],
    ['and', 0.1],
    ['see', 0.26],
  ] as const) {
    // Leaves 45 on each side at the top of the word, where the beam is narrowest.
    const width = litAt(y) - 90;
    const [set] = title(
      sheet,
      [word],
      sturdy,
      ink.night,
      { x: -width / 2, y, width, height: height * tall },
      { align: 'middle' },
    );
    // Moves on by the height actually set, not by the height allowed, so a word that leaves its
    // box partly empty makes no extra gap.
    y += set!.height + height * 0.035;
  }
  imprint(sheet, 'John 1–6', ink.white, 'left', margin + 20);
  paper(sheet);
};
