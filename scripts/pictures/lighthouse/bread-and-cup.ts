/*
 * Paints a loaf and a goblet on a table against a plain background. Both objects are built as
 * markup strings first and then handed over whole, after a call that prepares the ground under
 * them. The goblet stands lower on the sheet, thus nearer, and follows the loaf; crumbs and the
 * finishing calls come last.
 */
import { contact, corners, grain, rounded, standing } from '@/scripts/pictures/kit/light';
import { table } from '@/scripts/pictures/kit/room';
import { circle, type Drawing, path } from '@/scripts/pictures/kit/sheet';
import { chance } from '@/server/chance';

export const draw: Drawing = sheet => {
  const edge = sheet.height * 0.56;
  table(sheet, edge, '#56606b', '#8a5a38');
  // The line the loaf rests on; the goblet and the crumbs are placed from it as well.
  const y = edge + sheet.between(210, 200);
  const loaf = sheet.between(-190, -250);
  const crust = sheet.ramp({ x: loaf - 230, y: y - 260 }, { x: loaf + 230, y }, [
    '#f0b877',
    '#cf8443',
    '#8a4a22',
    '#50270f',
  ]);
  // Crust first, then three pale cuts across it, joined into one string because `standing` takes
  // the object as a single piece of markup.
  const bread = [
    path(
      `M${loaf - 245} ${y - 18} C${loaf - 262} ${y - 190} ${loaf - 130} ${y - 252} ${loaf} ${y - 250} S${loaf + 262} ${y - 190} ${loaf + 245} ${y - 18} Q${loaf} ${y + 34} ${loaf - 245} ${y - 18}Z`,
      crust,
    ),
    ...[-125, -20, 85].map(at =>
      path(
        `M${loaf + at - 44} ${y - 120} Q${loaf + at - 30} ${y - 222} ${loaf + at + 66} ${y - 234} Q${loaf + at + 16} ${y - 190} ${loaf + at + 2} ${y - 104} Q${loaf + at - 20} ${y - 96} ${loaf + at - 44} ${y - 120}Z`,
        '#f6dcae',
        'opacity="0.9"',
      ),
    ),
  ].join('');
  // Called before `standing`, so whatever it paints lies beneath the loaf.
  contact(sheet, loaf, y + 2, 500, 30);
  standing(sheet, bread, { x: loaf, y }, 1.2, 0.4);
  const cup = sheet.between(220, 260);
  // The radius is half the width of the part being shaded, 92 for the foot and 112 for the bowl,
  // centred on the cup's axis.
  const clay = (colour: string, radius: number) => rounded(sheet, colour, cup, radius);
  const foot = y + 46;
  // The rim ellipse has the bowl's own half width, 112, at the height where the bowl ends. The
  // wine is 14 narrower at either side and 4 lower, which leaves the rim visible.
  const goblet = [
    path(
      `M${cup - 92} ${foot} Q${cup} ${foot + 30} ${cup + 92} ${foot} Q${cup + 76} ${foot - 30} ${cup + 24} ${foot - 42} L${cup + 20} ${foot - 108} H${cup - 20} L${cup - 24} ${foot - 42} Q${cup - 76} ${foot - 30} ${cup - 92} ${foot}Z`,
      clay('#8b7463', 92),
    ),
    path(
      `M${cup - 112} ${foot - 318} C${cup - 118} ${foot - 170} ${cup - 66} ${foot - 98} ${cup} ${foot - 96} S${cup + 118} ${foot - 170} ${cup + 112} ${foot - 318}Z`,
      clay('#9a8270', 112),
    ),
    `<ellipse cx="${cup}" cy="${foot - 318}" rx="112" ry="27" fill="#b9a28e"/>`,
    `<ellipse cx="${cup}" cy="${foot - 314}" rx="98" ry="20" fill="#45101c"/>`,
    `<ellipse cx="${cup - 26}" cy="${foot - 309}" rx="52" ry="8" fill="#8a2a38" opacity="0.8"/>`,
  ].join('');
  contact(sheet, cup, foot + 6, 200, 20);
  standing(sheet, goblet, { x: cup, y: foot }, 1.2, 0.4);
  const random = chance('crumbs');
  sheet.draw(
    ...Array.from({ length: 26 }, () =>
      circle(loaf + random(-300, 330), y + random(30, 100), random(2, 6), '#e2b273'),
    ),
  );
  corners(sheet);
  grain(sheet);
};
