// The options of `npm run phones`, which also make another phone of the usual one.
import { parseArgs } from 'node:util';
import { model, screen } from '@/phones/views/screen';

export const readOptions = (args: string[]) =>
  parseArgs({
    args,
    allowPositionals: true,
    options: {
      /** Shows all components, in place of the tour. */
      catalogue: { type: 'boolean' },
      pictures: { type: 'boolean' },
      dark: { type: 'boolean' },
      /** Such as "320x568". */
      screen: { type: 'string' },
      /** Such as "1.3". */
      text: { type: 'string' },
      /** Such as "ar". */
      language: { type: 'string' },
    },
  });

/** Phones up to this height have a home button. */
const lastWithButton = 736;

/** Before the phone starts. */
export function applyOptions({ values }: ReturnType<typeof readOptions>): void {
  const [width, height] = (values.screen?.split('x') ?? [screen.width, screen.height]).map(Number);
  const fontScale = Number(values.text ?? 1);
  if (!width || !height) throw new Error(`"${values.screen}" is no screen, such as 320x568`);
  if (!fontScale) throw new Error(`"${values.text}" is no text size, such as 1.3`);
  Object.assign(screen, { width, height });
  Object.assign(model, { fontScale, locale: values.language ?? model.locale });
  if (height > lastWithButton) return;
  Object.assign(model.insets, { top: 20, bottom: 0 });
  model.keyboard = 260;
}
