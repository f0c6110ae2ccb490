import { groupEventsAnalytics } from '@/hmt/core/analytics';
import { Color } from '@/hmt/core/host/colors';
import { useEventField } from '@/hmt/events/form/eventFields';
import { useManageEventFormStatus } from '@/hmt/events/form/formStatus';
import { Cell } from '@/hmt/kit/cells/Cell';
import { HeroImage } from '@/hmt/kit/details/HeroImage';
import { ImagePickerActionSheet } from '@/hmt/kit/photos/ImagePickerActionSheet';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { onFormValueChange } from '@/lib/forms/hooks';

/** The banner, which is uploaded once the event is saved. */
export function EventPhotoField() {
  const photo = useEventField('photo');
  const [{ eventId }] = useManageEventFormStatus();
  const picker = {
    title: 'Event Image Upload',
    onPhotoChange(uri: string) {
      groupEventsAnalytics.sendEvent('ManageEventPhotoAdded', eventId);
      void onFormValueChange(photo, uri);
    },
  };
  if (!photo.value) {
    return (
      <ImagePickerActionSheet {...picker} accessibilityLabel="Add Banner Image">
        <Cell leftIcon="Add" paddingHorizontal={0} text="Add Banner Image" textType="text85" />
      </ImagePickerActionSheet>
    );
  }
  return (
    <Box marginHorizontal={-16}>
      <HeroImage image={photo.value} isCovered />
      <Box bottom={16} position="absolute" right={16}>
        <ImagePickerActionSheet
          {...picker}
          accessibilityLabel="Change Banner Image"
          backgroundColor={Color.blackAlpha80}
          center
          height={32}
          hitSlop={hitSlop}
          onRemovePhoto={() => void onFormValueChange(photo, null)}
          width={32}
        >
          <IconButton diameter={20} fill={Color.white} name="CameraFilled" />
        </ImagePickerActionSheet>
      </Box>
    </Box>
  );
}

const hitSlop = 8;
