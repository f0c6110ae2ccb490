// A modal on a card over the screen, with its actions as rows below the content.
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { useTheme } from '@/hmt/core/host/theme';
import { useActionButton } from '@/hmt/kit/buttons/modalAction';
import { Box } from '@/hmt/kit/primitives/Box';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { Size } from '@/hmt/kit/style/sizes';
import { useSafeArea } from '@/platform/ui/safeArea';
import { type ModalLayoutProps, modalContainerTestID, useModalBorderColor } from './layoutProps';
import { ModalContent } from './ModalContent';

export function PopupModalLayout({
  primaryAction,
  secondaryAction,
  collapseContentPadding = false,
  testID = '',
  children,
}: ModalLayoutProps) {
  const { height } = useTheme().screen;
  const { top, bottom } = useSafeArea();
  const primary = useActionButton(primaryAction, null, `${testID}PrimaryAction`);
  const secondary = useActionButton(secondaryAction, null, `${testID}SecondaryAction`);
  return (
    <Box
      flex
      paddingBottom={Size.md + bottom}
      paddingHorizontal
      paddingTop={Size.md + top}
      pointerEvents="box-none"
    >
      {/* Gives way before the card does, as when the keyboard opens. */}
      <Box height={height / 5 - top - Size.md} pointerEvents="none" style={styles.gap} />
      <Box
        backgroundColor={Color.cardBackground}
        border
        borderColor={useModalBorderColor()}
        borderWidth={StyleSheet.hairlineWidth}
        style={styles.card}
        testID={modalContainerTestID}
      >
        <ModalContent>
          <Box paddingTop={collapseContentPadding ? 0 : 'xl'} testID={testID}>
            {children}
          </Box>
        </ModalContent>
        {primary && <ActionRow>{primary}</ActionRow>}
        {secondary && <ActionRow>{secondary}</ActionRow>}
      </Box>
    </Box>
  );
}

const ActionRow = ({ children }: { children: ReactNode }) => (
  <>
    <Divider />
    <Box center minHeight={56}>
      {children}
    </Box>
  </>
);

const styles = StyleSheet.create({
  gap: { flexShrink: 1000 },
  card: { flexShrink: 1, overflow: 'hidden' },
});
