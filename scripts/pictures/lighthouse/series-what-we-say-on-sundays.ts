/*
 * Rules the sheet into twelve bars of uneven length, lights one across the full width and sets the
 * title over the bars above it.
 */
import { imprint, ink, margin, paper } from '@/scripts/pictures/kit/print';
import { type Drawing, rectangle } from '@/scripts/pictures/kit/sheet';
import { sturdy, title } from '@/scripts/pictures/kit/type';

/** Twelve lines; today it is the turn of one. */
export const draw: Drawing = sheet => {
  sheet.wash(ink.sky);
  const { height, left, width } = sheet;
  const step = height / 12;
  const lit = sheet.isWide ? 8 : 9;
  for (let row = 0; row < 12; row++) {
    // The lit row skips its own entry in the table, but the entry must stay so that the rows after
    // it keep their lengths.
    const length =
      row === lit
        ? width
        : width * [0.92, 0.7, 0.84, 0.96, 0.6, 0.88, 0.76, 0.94, 0.66, 0.82, 0.9, 0.5][row]!;
    sheet.draw(
      rectangle(left, row * step + step * 0.2, length, step * 0.6, row === lit ? ink.lamp : '#8fb4ba'),
    );
  }
  // The box ends 6 units below 7.4 or 8 steps, while the lit bar begins at 8.2 or 9.2, so the
  // title keeps off it.
  const box = {
    x: left + margin,
    y: margin + 6,
    width: width - margin * 2,
    height: step * (sheet.isWide ? 7.4 : 8) - margin,
  };
  title(
    sheet,
    sheet.isWide ? ['What we say', 'on Sundays'] : ['What', 'we say on', 'Sundays'],
    sturdy,
    ink.night,
    box,
    { gap: 0.4, stand: 'middle' },
  );
  imprint(sheet, 'The Apostles’ Creed', ink.night);
  paper(sheet);
};
