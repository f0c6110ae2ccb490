// Explains why something that needs the user's profile isn't possible yet.
import { Color } from '@/hmt/core/host/colors';
import { useModalAction } from '@/hmt/kit/buttons/modalAction';
import { Modal } from '@/hmt/kit/modal/Modal';
import type { OpenedModalProps } from '@/hmt/kit/modal/useModal';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';

/**
 * Keeps no state of its own: the OK button and the modal itself both call `onClose`, and the owner
 * decides through `isVisible` whether the popup is shown.
 */
export function ProfileSyncingPopup({ isVisible, onClose }: OpenedModalProps) {
  // `onClose` is the only value from outside that the action uses, and so its only dependency.
  const ok = useModalAction({ text: 'OK', textType: 'alt1', textTransform: 'uppercase', onPress: onClose }, [
    onClose,
  ]);
  // The icon button in the circle has no press handler and serves as a picture.
  return (
    <Modal isVisible={isVisible} onClose={onClose} primaryAction={ok} variant="popup">
      <Box alignItems="center" paddingBottom="lg" paddingHorizontal="lg">
        <Box backgroundColor={Color.primaryBackground} center circularDiameter={88} marginBottom="lg">
          <IconButton diameter={40} name="RefreshNew" />
        </Box>
        <KitText accessibilityRole="header" align="center" type="text6">
          One Moment…
        </KitText>
        <KitText align="center" color={Color.secondaryText} marginTop="sm" type="text9">
          We’re experiencing some delay while syncing your profile. Try again later.
        </KitText>
      </Box>
    </Modal>
  );
}
