// A modal that rises from the bottom edge.
import { StyleSheet } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { useTheme } from '@/hmt/core/host/theme';
import { useActionButton } from '@/hmt/kit/buttons/modalAction';
import { HeaderFlatButton } from '@/hmt/kit/header/HeaderFlatButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { useSafeArea } from '@/platform/ui/safeArea';
import { type ModalLayoutProps, modalContainerTestID, useModalBorderColor } from './layoutProps';
import { ModalContent } from './ModalContent';

export function SheetModalLayout({
  onClose,
  title = '',
  subtitle = '',
  primaryAction,
  secondaryAction,
  backgroundColor = Color.cardBackground,
  fullHeight = false,
  testID = '',
  children,
}: ModalLayoutProps) {
  const { top, bottom } = useSafeArea();
  const maxHeight = useTheme().screen.height - top;
  const borderColor = useModalBorderColor();
  const closeButton = (
    <HeaderFlatButton
      onPress={onClose}
      testID={`${testID}PrimaryAction`}
      text="Close"
      textColor={Color.primary}
      textType="text7"
    />
  );
  const primary = useActionButton(primaryAction, closeButton, `${testID}PrimaryAction`);
  const secondary = useActionButton(secondaryAction, null, `${testID}Secondary`);
  return (
    <Box
      backgroundColor={backgroundColor}
      height={fullHeight ? maxHeight : undefined}
      maxHeight={maxHeight}
      paddingBottom={bottom}
      style={[styles.sheet, { borderColor: borderColor ?? 'transparent' }]}
      testID={modalContainerTestID}
    >
      <Box flex={fullHeight} style={styles.shrinking} testID={testID}>
        <Box
          alignItems="flex-end"
          backgroundColor={Color.cardBackground}
          horizontal
          justifyContent="space-between"
          minHeight={50}
          padding
        >
          <Box alignItems="flex-start" flex>
            {secondary}
          </Box>
          <Box alignItems="center" maxWidth="60%" style={styles.shrinking}>
            {title !== '' && (
              <KitText accessibilityRole="header" align="center" type="text7">
                {title}
              </KitText>
            )}
            {subtitle !== '' && (
              <KitText align="center" color={Color.secondaryText} numberOfLines={1} type="text9">
                {subtitle}
              </KitText>
            )}
          </Box>
          <Box alignItems="flex-end" flex>
            {primary}
          </Box>
        </Box>
        <Divider />
        {fullHeight ? children : <ModalContent>{children}</ModalContent>}
      </Box>
    </Box>
  );
}

const styles = StyleSheet.create({
  sheet: {
    borderTopWidth: 1,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    overflow: 'hidden',
  },
  shrinking: { flexShrink: 1 },
});
