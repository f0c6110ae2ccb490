/*
 * Hangs a pair of scales from the top edge, with a fish in the left pan and a weight in the right,
 * and places the title beside or beneath them. The measures for beam, drop and pan serve both the
 * scales and the title box below them, so lengthening the scales pushes the text down.
 */
import { imprint, ink, margin, paper } from '@/scripts/pictures/kit/print';
import { circle, type Drawing, line, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { block, title } from '@/scripts/pictures/kit/type';

/** Two equal pans, and a fish worth its weight. */
export const draw: Drawing = sheet => {
  sheet.wash(ink.clay);
  const { height, left, right, width } = sheet;
  const x = sheet.isWide ? right - 560 : 0;
  const arm = sheet.isWide ? 300 : 310;
  const beam = sheet.isWide ? 200 : 62;
  const pan = sheet.isWide ? 200 : 168;
  const drop = sheet.isWide ? 360 : 190;
  sheet.draw(
    rectangle(x - 10, 0, 20, beam, ink.night),
    rectangle(x - arm - 12, beam - 11, arm * 2 + 24, 22, ink.night),
    circle(x, beam, 28, ink.night),
  );
  // Both pans take the same y, which keeps the scales level; side only mirrors the hook and
  // chooses what lies in the pan.
  for (const side of [-1, 1]) {
    const hook = x + side * arm;
    const y = beam + drop;
    // The arc spans the full pan width with a depth of 0.8 of the pan radius, so the bowl is half
    // an ellipse hanging below the rim.
    sheet.draw(
      line(
        [
          { x: hook - pan, y },
          { x: hook, y: beam },
          { x: hook + pan, y },
        ],
        ink.night,
        6,
      ),
      path(`M${hook - pan} ${y} H${hook + pan} A${pan} ${pan * 0.8} 0 0 1 ${hook - pan} ${y}Z`, ink.night),
    );
    sheet.draw(
      side === -1
        ? path(
            `M${hook - 130} ${y - 46} C${hook - 90} ${y - 120} ${hook + 20} ${y - 110} ${hook + 78} ${y - 56} L${hook + 140} ${y - 96} Q${hook + 116} ${y - 48} ${hook + 140} ${y - 2} L${hook + 78} ${y - 38} C${hook + 20} ${y + 8} ${hook - 90} ${y + 12} ${hook - 130} ${y - 46}Z`,
            ink.brick,
          )
        : path(
            `M${hook - 62} ${y} L${hook - 46} ${y - 96} H${hook + 46} L${hook + 62} ${y}Z M${hook - 20} ${y - 96} V${y - 122} H${hook + 20} V${y - 96}Z`,
            ink.brick,
          ),
    );
  }
  // Beneath the scales the box begins 50 under the bowls: 62 + 190 + 134.4 + 50 gives 436.4. Its
  // height takes the same terms off again, so it ends 40 above the bottom margin.
  const box = sheet.isWide
    ? { x: left + margin, y: margin, width: width * 0.36, height: height - margin * 2 - 70 }
    : {
        x: left + margin,
        y: beam + drop + pan * 0.8 + 50,
        width: width - margin * 2,
        height: height - beam - drop - pan * 0.8 - margin - 90,
      };
  title(
    sheet,
    sheet.isWide ? ['Wisdom', 'at the', 'Fish', 'Market'] : ['Wisdom at the', 'Fish Market'],
    block,
    ink.night,
    box,
    { gap: 0.16, stand: 'middle' },
  );
  imprint(sheet, 'Proverbs', ink.night, 'left', height - 34);
  paper(sheet);
};
