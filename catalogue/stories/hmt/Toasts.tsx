/*
 * Shows notification bars in two ways: all kinds at once, drawn directly from fixed data, and one
 * at a time, sent through the notification hooks when a button is pressed. The undo action is
 * shared by both.
 */
import { action } from '@/catalogue/engine/action';
import {
  NotificationType,
  useErrorNotification,
  useInfoNotification,
  useSuccessNotification,
} from '@/hmt/core/store/notification';
import { Button } from '@/hmt/kit/buttons/Button';
import { Box } from '@/hmt/kit/primitives/Box';
import { NotificationBar } from '@/hmt/kit/toast/NotificationBar';
import { moduleStories } from './moduleStories';

const undo = { text: 'undo', onPress: action('Undo') };

/**
 * The texts double as React keys below, so no two may be the same.
 */
const toasts = [
  { text: 'Saved.', type: NotificationType.Success },
  {
    text: 'There was an error updating the profile. Please try again in a moment.',
    type: NotificationType.Error,
  },
  { text: 'The event begins in ten minutes.', type: NotificationType.Info },
  { text: 'The need is gone.', type: NotificationType.Success, rightAction: undo },
];

/**
 * Each bar is lifted 90 further than the one before, giving offsets of 0, 90, 180 and 270, so they
 * don't cover each other. Closing one is only logged; it stays because isVisible is fixed.
 */
const Kinds = () => (
  <Box flex>
    {toasts.map((toast, index) => (
      <NotificationBar
        key={toast.text}
        notification={{ ...toast, isVisible: true, bottomOffset: index * 90 }}
        onClose={action('Close')}
        testID={`toast${index}`}
      />
    ))}
  </Box>
);

function ShowOne() {
  // The hooks run in the same order on each render, as React requires, and each returns a function
  // that the buttons call later.
  const [success, error, info] = [useSuccessNotification(), useErrorNotification(), useInfoNotification()];
  return (
    <Box padding style={{ gap: 12 }}>
      <Button color="green" onPress={() => success('Saved.')} text="Success" />
      <Button color="red" onPress={() => error('It could not be saved.')} text="Error" />
      <Button color="yellow" onPress={() => info('It begins soon.')} text="Info" />
      <Button color="grey" onPress={() => success('The need is gone.', { rightAction: undo })} text="Undo" />
    </Box>
  );
}

export const toastStories = moduleStories('Church management|Toast', { Kinds, 'Show one': ShowOne });
