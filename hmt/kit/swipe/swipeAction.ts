import type { ReactElement } from 'react';
import { Color } from '@/hmt/core/host/colors';

/** A button behind a row. */
export type SwipeAction = {
  type?: 'red' | 'green' | 'greyDark' | 'grey';
  width?: number;
  /** The row closes when it is done, unless it gives exactly true. */
  onPress: () => unknown;
  isPending?: boolean;
  isDisabled?: boolean;
  testID?: string;
} & (
  | { text: string; accessibilityLabel?: string }
  /** An element is shown as it is, so a screen reader needs a text. */
  | { text: ReactElement; accessibilityLabel: string }
);

export const DEFAULT_SWIPEABLE_ACTION_WIDTH = 72;

export const getActionWidth = ({ width = DEFAULT_SWIPEABLE_ACTION_WIDTH }: SwipeAction): number => width;

export const getActionLabel = ({ accessibilityLabel, text }: SwipeAction): string =>
  accessibilityLabel ?? String(text);

interface ActionColors {
  background: Color;
  text: Color;
}

const colors: Record<NonNullable<SwipeAction['type']>, ActionColors> = {
  red: { background: Color.redDark300, text: Color.white },
  green: { background: Color.greenDark300, text: Color.white },
  greyDark: { background: Color.greyLight200, text: Color.greyDark300 },
  grey: { background: Color.greyLight300, text: Color.greyDark300 },
};

export const getActionColors = ({ type }: SwipeAction): ActionColors =>
  type ? colors[type] : { background: Color.transparent, text: Color.greyDark300 };

/** Runs the action, and then closes its row. */
export async function runAction({ onPress }: SwipeAction, onClose: () => unknown): Promise<void> {
  if ((await onPress()) !== true) await onClose();
}
