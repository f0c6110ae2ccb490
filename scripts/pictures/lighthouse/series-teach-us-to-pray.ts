/*
 * Paints a lamp disc above a dark sea and breaks its reflection into nine bars, then lays title,
 * imprint and paper over the scene. The centre and radius of the disc also place and size the
 * bars, so lamp and reflection move together when the layout changes.
 */
import { imprint, ink, margin, paper } from '@/scripts/pictures/kit/print';
import { circle, type Drawing, rectangle } from '@/scripts/pictures/kit/sheet';
import { slanted, title } from '@/scripts/pictures/kit/type';
import { chance } from '@/server/chance';

/** A lamp over still water. */
export const draw: Drawing = sheet => {
  sheet.wash(ink.deep);
  const { height, left, width } = sheet;
  const x = sheet.isWide ? sheet.right - 430 : sheet.right - 210;
  const sea = height * (sheet.isWide ? 0.5 : 0.56);
  const radius = sheet.isWide ? 170 : 120;
  sheet.draw(
    rectangle(left, sea, width, height, ink.night),
    circle(x, sea - radius - (sheet.isWide ? 70 : 40), radius, ink.lamp),
  );
  const random = chance('water');
  for (let row = 0; row < 9; row++) {
    // The base factor falls from 1.05 in row 0 to 0.45 in row 8, so the reflection narrows towards
    // the bottom before the random stretch is applied.
    const half = radius * (1.05 - row * 0.075) * random(0.75, 1.1);
    sheet.draw(
      rectangle(
        x - half + random(-18, 18),
        sea + 34 + row * 46,
        half * 2,
        22 - row * 1.2,
        ink.lamp,
        'rx="11"',
      ),
    );
  }
  const lines = ['Teach', 'us to', 'pray'];
  const box = {
    x: left + margin,
    y: margin,
    width: sheet.isWide ? width * 0.46 : 640,
    height: sheet.isWide ? height - margin * 2 - 110 : height * 0.72,
  };
  title(sheet, lines, slanted, ink.white, box, { gap: 0.44 });
  imprint(sheet, 'The Lord’s Prayer', ink.white);
  paper(sheet);
};
