/*
 * Scatters stars over a night ground, leaving the imprint's corner free, and stands a tent with
 * crossed poles on the bottom edge. The peak of the tent also limits the title box when the sheet
 * is not wide, so raising the tent shrinks the text.
 */
import { imprint, ink, margin, paper } from '@/scripts/pictures/kit/print';
import { circle, type Drawing, group, line, shape } from '@/scripts/pictures/kit/sheet';
import { bookish, title } from '@/scripts/pictures/kit/type';
import { chance } from '@/server/chance';

/** A tent under more stars than anybody can count. */
export const draw: Drawing = sheet => {
  sheet.wash(ink.night);
  const { height, left, right } = sheet;
  const random = chance('stars');
  const step = 62;
  for (let row = 0; row * step < height; row++) {
    // Odd rows start half a step, 31 units, further right, and the jitter of up to 9 then loosens
    // the staggered grid.
    for (let x = left + (row % 2 ? step / 2 : 0); x < right + step; x += step) {
      const size = random() < 0.12 ? 9 : random(2.4, 4.6);
      const star = circle(x + random(-9, 9), row * step + random(-9, 9), size, ink.lamp);
      const isOnImprint = row * step > height - 120 && x < left + 360;
      // The star was built before this test, so a skipped star has still used up its random
      // numbers and the stars after it keep their places.
      if (!isOnImprint) sheet.draw(star);
    }
  }
  const x = sheet.isWide ? right - 480 : 0;
  // Half the width of the base. In the layout that is not wide the base is 220 units broader than
  // the sheet.
  const reach = sheet.isWide ? 560 : sheet.width / 2 + 110;
  const peak = height - (sheet.isWide ? 620 : 500);
  sheet.draw(
    line(
      [
        { x: x - 34, y: peak - 60 },
        { x: x + 20, y: peak + 34 },
      ],
      ink.clay,
      11,
    ),
    line(
      [
        { x: x + 34, y: peak - 60 },
        { x: x - 20, y: peak + 34 },
      ],
      ink.clay,
      11,
    ),
    shape(
      [
        { x, y: peak },
        { x: x + reach, y: height },
        { x: x - reach, y: height },
      ],
      ink.clay,
    ),
    shape(
      [
        { x, y: peak + 120 },
        { x: x + 130, y: height },
        { x: x - 130, y: height },
      ],
      ink.night,
    ),
    shape(
      [
        { x, y: peak + 120 },
        { x: x - 130, y: height },
        { x: x - 210, y: height },
      ],
      ink.brick,
    ),
  );
  const box = sheet.isWide
    ? { x: left + margin, y: margin, width: sheet.width * 0.46, height: height - margin * 2 - 80 }
    : { x: left + margin, y: margin, width: sheet.width - margin * 2, height: peak - margin - 90 };
  const set = sheet.collect(() =>
    title(sheet, sheet.isWide ? ['Tents', 'and', 'Stars'] : ['Tents', 'and Stars'], bookish, ink.white, box, {
      gap: 0.34,
    }),
  );
  // The stroked copy lies under the plain one. Its stroke reaches 13 units outside the letters and
  // clears a dark margin between them and the stars.
  sheet.draw(group(`stroke="${ink.night}" stroke-width="26" stroke-linejoin="round"`, set), set);
  imprint(sheet, 'Genesis 12–25', sheet.isWide ? ink.white : ink.night);
  paper(sheet);
};
