import { imprint, margin, paper } from '@/scripts/pictures/kit/print';
import { type Drawing, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { slanted, title } from '@/scripts/pictures/kit/type';

/** Two shores, waves between them, and a boat that has the worst behind it. */
export const draw: Drawing = sheet => {
  const { left, right, width, height } = sheet;
  sheet.wash('#f3e3d0');
  const sea = height * (sheet.isWide ? 0.56 : 0.58);
  const wave = sheet.isWide ? 150 : 124;
  for (let row = 0; row < 5; row++) {
    const y = sea + row * 92;
    const colour = row % 2 ? '#3f7488' : '#8a2f3b';
    const crests: string[] = [];
    for (let x = left - wave * 2 + (row % 2) * wave; x < right + wave; x += wave * 2)
      crests.push(`q${wave / 2} ${-88 + row * 10} ${wave} 0 t${wave} 0`);
    sheet.draw(
      path(
        `M${left - wave * 2 + (row % 2) * wave} ${y} ${crests.join(' ')} V${height + 20} H${left - wave * 2}Z`,
        colour,
      ),
    );
  }
  const x = sheet.isWide ? right - 520 : right - 330;
  sheet.draw(
    path(`M${x - 120} ${sea - 74} H${x + 130} L${x + 84} ${sea + 8} H${x - 78}Z`, '#2b1a20'),
    rectangle(x - 6, sea - 300, 12, 230, '#2b1a20'),
    path(`M${x + 14} ${sea - 296} L${x + 130} ${sea - 96} H${x + 14}Z`, '#e0a23c'),
  );
  const box = {
    x: left + margin,
    y: margin,
    width: sheet.isWide ? width * 0.6 : width - margin * 2,
    height: sheet.isWide ? 340 : 290,
  };
  title(sheet, ['The Other', 'Shore'], slanted, '#2b1a20', box, { gap: 0.36 });
  imprint(sheet, 'Mark 4', '#f3e3d0', 'left', height - 40);
  paper(sheet);
};
