/*
 * Prints a grid of dark windows with a single lit one, and sets the title over it. The number of
 * columns fixes the step, and pane size, row spacing and row count all follow from that step.
 * Panes go down before the lettering, which may cover them.
 */
import { imprint, ink, margin, paper } from '@/scripts/pictures/kit/print';
import { type Drawing, rectangle, type Sheet } from '@/scripts/pictures/kit/sheet';
import { slanted, title } from '@/scripts/pictures/kit/type';

/** A whole wall of dark windows, and somebody awake. */
export const draw: Drawing = sheet => {
  sheet.wash(ink.night);
  // A width of 1900 gives 10 columns of 190.
  const columns = sheet.isWide ? Math.round(sheet.width / 190) : 5;
  const step = sheet.width / columns;
  const pane = { width: step * 0.46, height: step * 0.66 };
  // Rounded up, so the last row may run past the bottom instead of leaving a bare strip.
  const rows = Math.ceil(sheet.height / (step * 1.02));
  // Second column from the right in both layouts, but near the bottom on a narrow sheet.
  const lit = sheet.isWide ? { column: columns - 2, row: 2 } : { column: 3, row: rows - 2 };
  for (let row = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++) {
      const x = sheet.left + step * column + (step - pane.width) / 2;
      const y = step * 1.02 * row + step * 0.2;
      const isLit = column === lit.column && row === lit.row;
      sheet.draw(rectangle(x, y, pane.width, pane.height, isLit ? ink.lamp : '#1b3050'));
      // Only the lit pane gets crossbars, in the wall colour.
      if (isLit) {
        const bar = 7;
        sheet.draw(rectangle(x + pane.width / 2 - bar / 2, y, bar, pane.height, ink.night));
        sheet.draw(rectangle(x, y + pane.height * 0.4, pane.width, bar, ink.night));
      }
    }
  }
  const lines = ['Songs', 'for the', 'Night', 'Watch'];
  const box = sheet.isWide
    ? { x: sheet.left + margin, y: margin, width: sheet.width * 0.5, height: sheet.height - margin * 2 - 60 }
    : {
        x: sheet.left + margin,
        y: margin,
        width: sheet.width - margin * 2,
        height: sheet.height * (isTall(sheet) ? 0.66 : 0.8),
      };
  title(sheet, lines, slanted, ink.white, box, { gap: 0.38 });
  imprint(sheet, 'Psalms', ink.white);
  paper(sheet);
};

/**
 * Defined after draw, which works because it is read when draw runs, not when draw is defined.
 */
const isTall = (sheet: Sheet) => sheet.proportion < 1;
