import { imprint, margin, paper } from '@/scripts/pictures/kit/print';
import { type Drawing, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { sturdy, title } from '@/scripts/pictures/kit/type';

export const draw: Drawing = sheet => {
  const { left, right, width, height } = sheet;
  sheet.wash('#e8b9a6');
  const x = sheet.isWide ? right - 470 : 0;
  const y = sheet.isWide ? height * 0.66 : height - 210;
  const size = sheet.isWide ? 1 : 0.94;
  const crown = 250 * size;
  const tall = 390 * size;
  sheet.draw(
    path(
      `M${x - crown} ${y} V${y - tall * 0.5} C${x - crown} ${y - tall * 1.12} ${x + crown} ${y - tall * 1.12} ${x + crown} ${y - tall * 0.5} V${y}Z`,
      '#8a2f3b',
    ),
    rectangle(x - crown, y - 96 * size, crown * 2, 66 * size, '#2b1a20'),
    path(
      `M${x - crown * 1.72} ${y - 56 * size} Q${x - crown * 1.5} ${y + 44 * size} ${x} ${y + 44 * size} T${x + crown * 1.72} ${y - 56 * size} Q${x + crown * 1.3} ${y - 14 * size} ${x} ${y - 14 * size} T${x - crown * 1.72} ${y - 56 * size}Z`,
      '#8a2f3b',
    ),
  );
  const box = {
    x: left + margin,
    y: margin,
    width: sheet.isWide ? width * 0.44 : width - margin * 2,
    height: sheet.isWide ? height - margin * 2 - 70 : height * 0.38,
  };
  title(
    sheet,
    sheet.isWide ? ['Whose', 'hat is', 'this?'] : ['Whose hat', 'is this?'],
    sturdy,
    '#2b1a20',
    box,
    {
      gap: 0.36,
    },
  );
  imprint(sheet, 'Galatians 6', '#2b1a20', 'left', height - 46);
  paper(sheet);
};
