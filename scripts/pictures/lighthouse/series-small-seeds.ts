/*
 * Prints one huge seed that nearly fills the sheet, with the title inside it. The seed is drawn
 * around the origin, then turned and moved into place as a group, while the lettering stays level
 * and is placed separately in sheet coordinates.
 */
import { imprint, ink, paper } from '@/scripts/pictures/kit/print';
import { type Drawing, group, path } from '@/scripts/pictures/kit/sheet';
import { bookish, title } from '@/scripts/pictures/kit/type';

/** One seed, as large as it will be. */
export const draw: Drawing = sheet => {
  sheet.wash(ink.moss);
  const { height } = sheet;
  const length = sheet.isWide ? sheet.width * 0.44 : 530;
  const girth = sheet.isWide ? 400 : 345;
  const y = height / 2;
  const turn = sheet.isWide ? -8 : -42;
  // Pointed on the left and fullest at 0.42 of the length on the right. The S command mirrors the
  // previous control point, which keeps the blunt end round.
  const seed = path(
    `M${-length} 0 C${-length * 0.5} ${-girth * 0.5} ${-length * 0.1} ${-girth} ${length * 0.42} ${-girth} C${length * 0.86} ${-girth} ${length} ${-girth * 0.5} ${length} 0 S${length * 0.86} ${girth} ${length * 0.42} ${girth} C${-length * 0.1} ${girth} ${-length * 0.5} ${girth * 0.5} ${-length} 0Z`,
    ink.lamp,
  );
  const ridge = path(
    `M${-length * 0.5} ${-girth * 0.3} C${-length * 0.2} ${-girth * 0.5} ${length * 0.1} ${-girth * 0.72} ${length * 0.6} ${-girth * 0.72}`,
    'none',
    `stroke="${ink.moss}" stroke-width="7"`,
  );
  sheet.draw(
    group(
      `transform="translate(${sheet.isWide ? 0 : -50} ${sheet.isWide ? y : y + 36}) rotate(${turn})"`,
      seed,
      sheet.isWide ? ridge : '',
    ),
  );
  // The wide box runs from -0.5 to 0.8 of the length, shifting the words towards the fuller end.
  const box = sheet.isWide
    ? { x: -length * 0.5, y: y - 100, width: length * 1.3, height: 300 }
    : { x: -200, y: y - 260, width: 530, height: 360 };
  title(sheet, sheet.isWide ? ['Small Seeds'] : ['Small', 'Seeds'], bookish, ink.black, box, {
    align: 'middle',
    stand: 'middle',
    gap: 0.36,
  });
  imprint(sheet, 'Matthew 13', ink.white);
  paper(sheet);
};
