import type { ComponentProps } from 'react';
import { KitText } from './KitText';

interface Props extends Omit<ComponentProps<typeof KitText>, 'children'> {
  text?: string | null;
}

/** A text that renders nothing while there is none. */
export const TextLine = ({ text, ...typography }: Props) =>
  text ? <KitText {...typography}>{text}</KitText> : null;
