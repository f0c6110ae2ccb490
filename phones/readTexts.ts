// What can be read on a phone's screen.
import type { Phone } from './types';
import { isField } from './views/fields';
import { isText, textOf } from './views/measureText';
import { screen } from './views/screen';
import { isWithin, listVisible, type Placed } from './views/visible';

/** A string is all of the text. */
export type Wanted = string | RegExp;

export const matches = (wanted: Wanted, text: unknown) =>
  typeof text === 'string' && (typeof wanted === 'string' ? text.trim() === wanted : wanted.test(text));

export interface ScreenText {
  text: string;
  /** Otherwise one would have to scroll there. */
  isOnScreen: boolean;
}

/** All that the app has rendered: labels in round brackets, and fields in square ones. An alert covers the app. */
export function readTexts({ views, controls }: Phone): ScreenText[] {
  const alert = controls.readAlert();
  if (alert) {
    const texts = [...alert.texts, ...alert.buttons.map(button => `(${button})`)];
    return texts.map(text => ({ text, isOnScreen: true }));
  }
  const read = ({ node }: Placed) => {
    const { placeholder, accessibilityLabel: label } = node.props;
    if (isText(node)) return textOf(node).trim();
    if (isField(node)) return `[${placeholder ?? label ?? ''}: ${views.fields.readText(node)}]`;
    return label ? `(${label})` : '';
  };
  return listVisible(views)
    .map(placed => ({ text: read(placed), isOnScreen: isWithin(screen, placed) }))
    .filter(({ text }) => text);
}

/** The foremost view with that text, or else with that label. */
export const findText = (visible: Placed[], wanted: Wanted): Placed | undefined =>
  visible.findLast(({ node }) => isText(node) && matches(wanted, textOf(node))) ??
  visible.findLast(({ node }) => matches(wanted, node.props.accessibilityLabel));

export function isShown({ views, controls }: Phone, wanted: Wanted): boolean {
  const alert = controls.readAlert();
  if (alert) return [...alert.texts, ...alert.buttons].some(text => matches(wanted, text));
  return findText(listVisible(views), wanted) !== undefined;
}
