import { imprint, margin, paper } from '@/scripts/pictures/kit/print';
import { circle, type Drawing } from '@/scripts/pictures/kit/sheet';
import { bookish, title } from '@/scripts/pictures/kit/type';

/** Sixty-two suns. The last one has only just come up. */
export const draw: Drawing = sheet => {
  const { left, width, height } = sheet;
  sheet.wash('#2b3f55');
  const columns = sheet.isWide ? 16 : 13;
  const step = (width - margin * 2) / columns;
  const rows = Math.ceil(62 / columns);
  const top = height - margin - 60 - rows * step;
  for (let sun = 0; sun < 62; sun++) {
    const x = left + margin + step * ((sun % columns) + 0.5);
    const y = top + step * (Math.floor(sun / columns) + 0.5);
    sheet.draw(circle(x, y, step * 0.4, sun === 61 ? '#f6c54c' : '#c9605a'));
  }
  const box = { x: left + margin, y: margin, width: width - margin * 2, height: top - margin - 80 };
  title(sheet, ['Sixty-two Years', 'of Sundays'], bookish, '#f6e9e0', box, {
    gap: 0.36,
  });
  imprint(sheet, 'Psalm 92', '#f6e9e0', 'left', height - 46);
  paper(sheet);
};
