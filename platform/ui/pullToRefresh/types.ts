import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PullToRefreshProps {
  refreshing: boolean;
  onRefresh(): void;
  /** Shown below the spinner. Android's control has no title. */
  title?: string;
  /** The color of the spinner and the title. */
  color: string;
  /** Behind the spinner on Android, and behind the browser's "Refresh" button. */
  backgroundColor: string;
  /** On Android and in the browser the scroll view wraps itself in its control, and passes these two. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The `refreshControl` of a vertical list. */
export type PullToRefreshComponent = ComponentType<PullToRefreshProps>;
