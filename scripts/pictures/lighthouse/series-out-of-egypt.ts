/*
 * Prints two walls of water in four shades with a bright path between them, and sets the title
 * across the middle. Each later wave is darker and starts further from the path, so it covers the
 * outer part of the one before and leaves a strip of it showing.
 */
import { imprint, ink, margin, paper } from '@/scripts/pictures/kit/print';
import { type Drawing, path } from '@/scripts/pictures/kit/sheet';
import { block, title } from '@/scripts/pictures/kit/type';

/** Two walls of water and the way between. */
export const draw: Drawing = sheet => {
  sheet.wash(ink.lamp);
  const { height, left } = sheet;
  const foot = sheet.isWide ? 330 : 250;
  // Each wave stands a little further back from the path than the one before.
  ['#5fa3a4', ink.sea, '#1d4560', ink.night].forEach((shade, index) => {
    // The last wave on a wide sheet has an inset of 360, which puts its top edge 430 from the
    // centre and its foot about 589.
    const inset = index * (sheet.isWide ? 120 : 74);
    for (const side of [1, -1]) {
      const crest = side * (70 + inset);
      const base = side * (foot + inset * 0.72);
      // Runs 10 past the sheet edge, so no ground colour shows there.
      const outer = side * (sheet.width / 2 + 10);
      sheet.draw(
        path(
          `M${outer} -10 H${crest} C${crest - side * 60} ${height * 0.3} ${crest + side * 10} ${height * 0.62} ${base} ${height + 10} H${outer}Z`,
          shade,
        ),
      );
    }
  });
  const box = {
    x: left + margin,
    y: sheet.isWide ? height * 0.2 : height * 0.3,
    width: sheet.width - margin * 2,
    height: sheet.isWide ? height * 0.62 : height * 0.5,
  };
  title(sheet, sheet.isWide ? ['Out of Egypt'] : ['Out of', 'Egypt'], block, ink.white, box, {
    align: 'middle',
    justified: true,
    gap: 0.14,
    stand: 'middle',
  });
  imprint(sheet, 'Exodus', ink.white);
  paper(sheet);
};
