import { contact, corners, grain, rounded, standing, steam } from '@/scripts/pictures/kit/light';
import { table } from '@/scripts/pictures/kit/room';
import { type Drawing, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { mix } from '@/server/chance';

export const draw: Drawing = sheet => {
  const edge = sheet.height * 0.54;
  table(sheet, edge, '#8a9478', '#9a744c');
  const y = edge + 200;
  const can = sheet.between(-230, -360);
  const steel = (colour: string, r: number) => rounded(sheet, colour, can, r, 0.6);
  const milk = [
    path(
      `M${can - 116} ${y - 14} V${y - 250} Q${can - 112} ${y - 310} ${can - 62} ${y - 338} V${y - 392} H${can + 62} V${y - 338} Q${can + 112} ${y - 310} ${can + 116} ${y - 250} V${y - 14} Q${can} ${y + 22} ${can - 116} ${y - 14}Z`,
      steel('#a5adab', 116),
    ),
    rectangle(can - 118, y - 66, 236, 10, '#5f696a', 'opacity="0.6"'),
    rectangle(can - 118, y - 250, 236, 8, '#5f696a', 'opacity="0.5"'),
    rectangle(can - 74, y - 408, 148, 24, steel('#b9c0bd', 74), 'rx="8"'),
    path(`M${can - 30} ${y - 408} q30 -42 60 0`, 'none', 'stroke="#6f797a" stroke-width="12"'),
    path(`M${can + 104} ${y - 270} q60 10 34 96 l-24 6`, 'none', 'stroke="#6f797a" stroke-width="13"'),
  ];
  contact(sheet, can, y + 4, 260, 22);
  standing(sheet, milk.join(''), { x: can, y }, 1.2, 0.36, 0.45);
  const bowls = [
    { x: sheet.between(110, 40), y: y + 66, r: 138, colour: '#e9e2cf', soup: '#d0792f' },
    { x: sheet.between(330, 400), y: y - 22, r: 112, colour: '#4f7f5a', soup: '#c96d2b' },
  ];
  for (const { x, y: foot, r, colour, soup } of [...bowls].reverse()) {
    const bowl = [
      path(
        `M${x - r} ${foot - r * 0.78} Q${x - r * 0.86} ${foot} ${x - r * 0.4} ${foot} H${x + r * 0.4} Q${x + r * 0.86} ${foot} ${x + r} ${foot - r * 0.78}Z`,
        rounded(sheet, colour, x, r),
      ),
      `<ellipse cx="${x}" cy="${foot - r * 0.78}" rx="${r}" ry="${r * 0.24}" fill="${mix(colour, '#ffffff', 0.3)}"/>`,
      `<ellipse cx="${x}" cy="${foot - r * 0.76}" rx="${r * 0.88}" ry="${r * 0.19}" fill="${soup}"/>`,
      ...[-0.5, -0.1, 0.3, 0.52].map(
        (at, index) =>
          `<ellipse cx="${x + r * at}" cy="${foot - r * (0.72 + (index % 2) * 0.1)}" rx="${r * 0.11}" ry="${r * 0.04}" fill="${index % 2 ? '#f3c66a' : '#7f9a3f'}"/>`,
      ),
    ];
    contact(sheet, x, foot + 2, r * 1.5, 16);
    standing(sheet, bowl.join(''), { x, y: foot }, 1.2, 0.36, 0.4);
    steam(sheet, x, foot - r * 0.8, 240, r * 1.1, 0.5);
  }
  corners(sheet);
  grain(sheet);
};
