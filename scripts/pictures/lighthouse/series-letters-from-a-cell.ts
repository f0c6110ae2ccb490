/*
 * Prints an envelope with its flap, a stamp showing a barred window, and the title across the
 * lower part. The stamp is anchored to the top right margin, and its picture is placed inside it
 * by a fixed inset. Cutouts are imitated by painting background colours on top, so the drawing
 * order must stay as it is.
 */
import { imprint, ink, margin, paper } from '@/scripts/pictures/kit/print';
import { circle, type Drawing, path, rectangle, shape } from '@/scripts/pictures/kit/sheet';
import { slanted, title } from '@/scripts/pictures/kit/type';

/** The whole sheet is the envelope; its stamp tells where it was posted. */
export const draw: Drawing = sheet => {
  sheet.wash(ink.white);
  const { left, right, height } = sheet;
  const fold = height * 0.56;
  sheet.draw(
    shape(
      [
        { x: left, y: 0 },
        { x: 0, y: fold },
        { x: right, y: 0 },
      ],
      '#e4dac3',
    ),
    path(`M${left} 0 L0 ${fold} L${right} 0`, 'none', `stroke="#cbbfa3" stroke-width="5"`),
  );
  const stamp = { width: sheet.isWide ? 330 : 280, height: sheet.isWide ? 400 : 340 };
  const x = right - margin - stamp.width;
  const y = margin;
  const teeth = 12;
  const holes: string[] = [];
  // Counts to teeth inclusive, so 13 holes reach from corner to corner on each side. Their colours
  // follow the paper around them: the flap at the top, plain white at the bottom and right.
  for (let hole = 0; hole <= teeth; hole++) {
    const across = x + (stamp.width / teeth) * hole;
    const along = y + (stamp.height / teeth) * hole;
    holes.push(circle(across, y, 8, '#e4dac3'), circle(across, y + stamp.height, 8, ink.white));
    holes.push(circle(x, along, 8, '#e9e0cb'), circle(x + stamp.width, along, 8, ink.white));
  }
  const inner = { x: x + 34, y: y + 34, width: stamp.width - 68, height: stamp.height - 68 };
  sheet.draw(rectangle(x, y, stamp.width, stamp.height, ink.brick), ...holes);
  // A half circle on straight sides. On a wide sheet the opening is 262 across, so the arch has a
  // radius of 131.
  sheet.draw(
    path(
      `M${inner.x} ${inner.y + inner.height} V${inner.y + inner.width / 2} a${inner.width / 2} ${inner.width / 2} 0 0 1 ${inner.width} 0 V${inner.y + inner.height}Z`,
      ink.lamp,
    ),
  );
  // Bars in the stamp's own colour divide the window into five, each centred on its fraction of
  // the width. They must follow the lamp-coloured opening.
  for (const bar of [0.2, 0.4, 0.6, 0.8]) {
    sheet.draw(rectangle(inner.x + inner.width * bar - 9, inner.y - 4, 18, inner.height + 4, ink.brick));
  }
  const lines = ['Letters', 'from a Cell'];
  // Ends 110 above the bottom margin, and the title stands on that edge.
  const box = {
    x: left + margin,
    y: height * 0.3,
    width: sheet.width - margin * 2,
    height: height * 0.7 - margin - 110,
  };
  title(
    sheet,
    sheet.isWide ? lines : ['Letters', 'from a', 'Cell'],
    slanted,
    ink.night,
    sheet.isWide ? { ...box, width: sheet.width * 0.66 } : box,
    { stand: 'bottom', gap: 0.42 },
  );
  imprint(sheet, 'Philippians', ink.night);
  paper(sheet);
};
