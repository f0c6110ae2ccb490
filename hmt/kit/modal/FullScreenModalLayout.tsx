// A modal that covers the screen and has a header of its own.
import { Color } from '@/hmt/core/host/colors';
import { useActionButton } from '@/hmt/kit/buttons/modalAction';
import { HeaderIcon } from '@/hmt/kit/header/HeaderIcon';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { Box } from '@/hmt/kit/primitives/Box';
import { type ModalLayoutProps, modalContainerTestID } from './layoutProps';

export function FullScreenModalLayout({
  onClose,
  title = '',
  primaryAction,
  secondaryAction,
  backgroundColor = Color.background,
  hideHeader = false,
  headerProps,
  testID = '',
  children,
}: ModalLayoutProps) {
  const primary = useActionButton(primaryAction, null, `${testID}PrimaryAction`);
  const closeIcon = (
    <HeaderIcon
      accessibilityLabel="Close"
      name="Close"
      onPress={onClose}
      testID={`${testID}SecondaryAction`}
    />
  );
  const secondary = useActionButton(secondaryAction, closeIcon, `${testID}SecondaryAction`);
  return (
    <Box fullScreen testID={modalContainerTestID}>
      <Box backgroundColor={backgroundColor} fullScreen testID={testID}>
        {!hideHeader && (
          // As on a pushed screen, there is no profile button.
          <ScreenHeader
            forceBackEnabled
            leftActions={secondary}
            rightActions={primary}
            title={title}
            {...headerProps}
          />
        )}
        {children}
      </Box>
    </Box>
  );
}
