/*
 * Lets a road narrow upwards into a stalk and sets an ear of barley on its end. The road, the
 * grains and the tip share the same x and neck, so these two values move the whole plant, while
 * the title keeps to the left.
 */
import { imprint, ink, margin, paper } from '@/scripts/pictures/kit/print';
import { type Drawing, group, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { bookish, title } from '@/scripts/pictures/kit/type';

/** The road is a stalk, and where it ends barley grows. */
export const draw: Drawing = sheet => {
  sheet.wash(ink.lamp);
  const x = sheet.isWide ? sheet.right - sheet.width * 0.22 : sheet.right - 250;
  const bottom = sheet.height;
  const neck = sheet.height * 0.47;
  const bend = sheet.isWide ? 470 : 300;
  sheet.draw(
    path(
      `M${x - 9} ${neck} C${x - 10} ${neck + 120} ${x + 150} ${neck + 120} ${x + 90} ${neck + 230} S${x - bend - 150} ${bottom - 190} ${x - bend} ${bottom}
       H${x - bend + 330} C${x - bend + 190} ${bottom - 130} ${x + 190} ${neck + 330} ${x + 165} ${neck + 200} S${x + 12} ${neck + 80} ${x + 9} ${neck}Z`,
      ink.brick,
    ),
  );
  // A grain is drawn at the origin pointing up, so the rotation swings it about its foot on the
  // stalk. At size 104 the bristle runs from 78 to 182 above the foot, which hides its lower end
  // in the grain.
  const grain = (turn: number, y: number, size: number) =>
    group(
      `transform="translate(${x} ${y}) rotate(${turn})"`,
      path(
        `M0 0 C${size * 0.34} ${-size * 0.3} ${size * 0.28} ${-size * 0.8} 0 ${-size} C${-size * 0.28} ${-size * 0.8} ${-size * 0.34} ${-size * 0.3} 0 0Z`,
        ink.brick,
      ),
      rectangle(-2, -size * 1.75, 4, size, ink.brick),
    );
  // The pairs close from 30 degrees to 20 as they climb. The last sits 260 above the neck, and the
  // single grain at 312 continues the same step of 52.
  for (let pair = 0; pair < 6; pair++) {
    const y = neck - pair * 52;
    sheet.draw(grain(-30 + pair * 2, y, 104), grain(30 - pair * 2, y, 104));
  }
  sheet.draw(grain(0, neck - 312, 104));
  const lines = ['The', 'Long', 'Way', 'Home'];
  const box = {
    x: sheet.left + margin,
    y: margin,
    width: sheet.width * (sheet.isWide ? 0.5 : 0.56),
    height: sheet.height - margin * 2 - (sheet.isWide ? 70 : 250),
  };
  title(sheet, lines, bookish, ink.night, box, { gap: 0.3 });
  imprint(sheet, 'Ruth', ink.night);
  paper(sheet);
};
