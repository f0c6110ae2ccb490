import type { ReactNode } from 'react';
import type { Color } from '@/hmt/core/host/colors';
import { useTheme } from '@/hmt/core/host/theme';
import type { ModalAction } from '@/hmt/kit/buttons/modalAction';
import type { ScreenHeaderProps } from '@/hmt/kit/header/ScreenHeader';

/** What a modal's variants make of the modal's props. */
export interface ModalLayoutProps {
  onClose(): void;
  /** Only for a sheet and a full-screen modal. */
  title?: string;
  /** Only for a sheet. */
  subtitle?: string;
  /** At the right of the header, "Close" by default in a sheet; or a popup's first button. */
  primaryAction?: ModalAction | ReactNode;
  /** At the left of the header, a cross by default in a full-screen modal; or a popup's second button. */
  secondaryAction?: ModalAction | ReactNode;
  /** Only for a sheet and a full-screen modal. */
  backgroundColor?: Color;
  /** A sheet takes all the height that there is, and its content scrolls by itself. */
  fullHeight?: boolean;
  /** Drops the room above a popup's content. */
  collapseContentPadding?: boolean;
  /** Only for a full-screen modal. */
  hideHeader?: boolean;
  /** For the header of a full-screen modal. */
  headerProps?: Partial<ScreenHeaderProps>;
  testID?: string;
  children?: ReactNode;
}

/** The test ID of every modal's outermost box. */
export const modalContainerTestID = 'modalContainer';

/** Modals lie on dark screens without a visible shadow, so a border sets them off. */
export function useModalBorderColor(): string | undefined {
  const { isDarkMode, colors } = useTheme();
  return isDarkMode ? colors.blueGreyDark255 : undefined;
}
