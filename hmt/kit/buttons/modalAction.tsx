// The buttons that a screen hands to a modal or a header, as records or as ready elements.
import { type DependencyList, type ReactNode, useMemo } from 'react';
import type { Color } from '@/hmt/core/host/colors';
import { HeaderFlatButton } from '@/hmt/kit/header/HeaderFlatButton';
import { HeaderIcon } from '@/hmt/kit/header/HeaderIcon';
import type { TextTransform } from '@/hmt/kit/press/TextButton';
import type { IconName } from '@/hmt/kit/primitives/KitIcon';
import type { TextType } from '@/hmt/kit/style/textStyles';

interface ActionProps {
  onPress: (() => void) | undefined;
  disabled?: boolean;
  color?: Color;
  testID?: string;
  analyticsID?: string;
}

/** A text button, or an icon button whose text is read out. */
export type ModalAction = ActionProps & {
  text: string;
  icon?: IconName;
  iconSize?: number;
  textType?: TextType;
  textTransform?: TextTransform;
};

/** The record is only made anew when a dependency changes, so that a modal keeps its buttons. */
export const useModalAction = (action: ModalAction, dependencies: DependencyList): ModalAction =>
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller lists what the action reads.
  useMemo(() => action, dependencies);

export const isActionObject = (value: unknown): value is ModalAction =>
  typeof value === 'object' && value !== null && 'onPress' in value;

/** The element for a slot of a header or a modal. */
export function useActionButton(
  action: ModalAction | ReactNode,
  fallback: ReactNode = null,
  testID?: string,
): ReactNode {
  return useMemo(() => {
    if (!action) return fallback;
    if (!isActionObject(action)) return action;
    const { icon, iconSize = 20, text, textType = 'text7', textTransform, color, ...button } = action;
    const props = { ...button, testID: action.testID ?? testID };
    return icon ? (
      <HeaderIcon {...props} accessibilityLabel={text} diameter={iconSize} fill={color} name={icon} />
    ) : (
      <HeaderFlatButton
        {...props}
        text={text}
        textColor={color}
        textTransform={textTransform}
        textType={textType}
      />
    );
  }, [action, fallback, testID]);
}
