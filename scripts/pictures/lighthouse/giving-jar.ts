/*
 * Paints a jar part filled with coins beside a pencil sketch on paper, both set on a table. The
 * table's edge fixes the heights of paper and jar, and the jar's own middle and foot then place
 * its coins, outline and shadow. The painting goes from back to front, with the corners and grain
 * last, so a step moved earlier would be covered by what follows.
 */
import { contact, corners, grain, standing } from '@/scripts/pictures/kit/light';
import { table } from '@/scripts/pictures/kit/room';
import { circle, type Drawing, group, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { chance, mix } from '@/server/chance';

export const draw: Drawing = sheet => {
  const edge = sheet.height * 0.55;
  table(sheet, edge, '#6f7f74', '#93673f');
  const y = edge + sheet.between(250, 230);
  const jar = sheet.between(-190, -330);
  // The foot ends up below the table edge: 300 above it with a height of 480 leaves 180 lying on
  // the table.
  const paper = { x: sheet.between(20, -20), y: edge - sheet.between(300, 330), width: 400, height: 480 };
  const pencil = (d: string, width = 5) =>
    path(
      d,
      'none',
      `stroke="#3e5068" stroke-width="${width}" stroke-linejoin="round" stroke-linecap="round"`,
    );
  const px = paper.x + 70;
  const py = paper.y + 130;
  // The turn is about the sheet of paper's own centre, half of 400 by 480, so those halves must
  // change with its size.
  const drawing = group(
    `transform="rotate(3 ${paper.x + 200} ${paper.y + 240})"`,
    rectangle(
      paper.x,
      paper.y,
      paper.width,
      paper.height,
      sheet.ramp({ x: paper.x, y: paper.y }, { x: paper.x + 400, y: paper.y + 480 }, ['#fbf6e8', '#e4dac4']),
    ),
    pencil(
      `M${px} ${py} h260 v230 h-260Z M${px + 24} ${py + 74} h212 v120 h-212Z M${px + 40} ${py + 92} h180`,
    ),
    pencil(`M${px - 12} ${py} h284 M${px + 20} ${py + 230} v34 M${px + 240} ${py + 230} v34`, 7),
    ...[40, 86, 132, 178, 222].map(at =>
      circle(px + at, py + 36, 12, 'none', 'stroke="#3e5068" stroke-width="5"'),
    ),
    pencil(`M${px + 30} ${py - 8} q40 -22 80 0 M${px + 150} ${py - 8} q40 -22 80 0`),
    pencil(`M${px + 290} ${py + 4} v226 m-9 -12 l9 12 l9 -12 m-18 -202 l9 -12 l9 12`, 3),
    pencil(`M${px} ${py - 60} h150 M${px} ${py - 84} h90`, 4),
  );
  contact(sheet, paper.x + 220, paper.y + 486, 430, 16, 0.5);
  standing(sheet, drawing, { x: paper.x, y: paper.y + 480 }, 0.7, 0.3, 0.4);
  const random = chance('coins');
  const radius = 150;
  const top = y - 400;
  const coins: { y: number; markup: string }[] = [];
  for (let coin = 0; coin < 110; coin++) {
    // Centres keep 36 from the sides because a coin reaches 34 either way: 114 + 34 = 148, inside
    // the radius of 150.
    const at = { x: jar + random(-radius + 36, radius - 36), y: y - random(14, 220) };
    const colour = random() < 0.6 ? '#c98a3e' : random() < 0.5 ? '#b9bcbd' : '#e0b65a';
    const turn = random(-26, 26);
    coins.push({
      y: at.y,
      markup: group(
        `transform="translate(${at.x} ${at.y}) rotate(${turn})"`,
        `<ellipse cx="1" cy="6" rx="34" ry="13" fill="${mix(colour, '#20140c', 0.55)}"/><ellipse rx="34" ry="13" fill="${colour}"/><ellipse cx="-4" cy="-2" rx="24" ry="8" fill="${mix(colour, '#fff3d0', 0.35)}"/>`,
      ),
    });
  }
  // Lowest coins come first, so the ones higher in the heap are painted over them.
  coins.sort((one, other) => other.y - one.y);
  const body = `M${jar - radius} ${y - 20} V${top + 90} Q${jar - radius} ${top + 40} ${jar - 112} ${top + 24} V${top} H${jar + 112} V${top + 24} Q${jar + radius} ${top + 40} ${jar + radius} ${top + 90} V${y - 20} Q${jar} ${y + 34} ${jar - radius} ${y - 20}Z`;
  // Coin centres reach down to y - 14, but the glass ends at y - 20 at its sides, so the clip
  // trims what would poke through the curved base.
  const inside = sheet.define('clipPath', '', path(body, '#000'));
  const glass = [
    path(
      body,
      sheet.ramp({ x: jar - radius, y: 0 }, { x: jar + radius, y: 0 }, [
        ['#eaf3ee', 0, 0.5],
        ['#dbe9e4', 0.14, 0.16],
        ['#cfdfdc', 0.8, 0.14],
        ['#20363a', 1, 0.4],
      ]),
      'stroke="#e9f4f0" stroke-opacity="0.5" stroke-width="4"',
    ),
    rectangle(jar - radius + 22, top + 100, 16, 250, '#fff', 'rx="8" opacity="0.55"'),
    `<ellipse cx="${jar}" cy="${top}" rx="112" ry="20" fill="#20363a" fill-opacity="0.25" stroke="#f0f7f4" stroke-opacity="0.75" stroke-width="5"/>`,
  ].join('');
  contact(sheet, jar, y + 6, 330, 26);
  // The glass goes on outside the clipped group, which tints the coins and keeps the full width of
  // its outline and rim.
  const full = group(`clip-path="${inside}"`, ...coins.map(({ markup }) => markup)) + glass;
  standing(sheet, full, { x: jar, y }, 1.2, 0.36, 0.4);
  corners(sheet);
  grain(sheet);
};
