import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { type SheetProps, SlidingSheet } from './SlidingSheet';
import { sheetContentStyle } from './sheetContent';

interface Props extends SheetProps {
  scrollEnabled?: boolean;
  children?: ReactNode;
}

/** A bottom sheet with scrollable content. For a long list, use `SlidingSheet` and let the list scroll. */
export const BottomSheet = ({ scrollEnabled = true, children, ...sheet }: Props) => (
  <SlidingSheet {...sheet}>
    <ScrollView
      automaticallyAdjustContentInsets={false}
      contentContainerStyle={sheetContentStyle}
      scrollEnabled={scrollEnabled}
      tabIndex={0}
    >
      {children}
    </ScrollView>
  </SlidingSheet>
);
