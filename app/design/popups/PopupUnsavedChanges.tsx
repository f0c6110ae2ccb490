/*
 * Asks whether to keep editing or drop unsaved changes. The back key counts as `onContinue`, so
 * only the discard button calls `onDiscard`. There is no header, so the overlay takes its
 * accessible name from the messages joined by spaces; without messages that name is empty.
 */
import { useTheme } from '@/app/design/theme/useTheme';
import { PopupContent } from './PopupContent';
import { PopupOverlay } from './PopupOverlay';
import { type PopupMessage, popupName } from './popupMessage';

interface Props {
  visible?: boolean;
  appPrimaryColor: string;
  messages?: PopupMessage[];
  onContinue(): void;
  onDiscard(): void;
}

export function PopupUnsavedChanges({ visible, appPrimaryColor, messages, onContinue, onDiscard }: Props) {
  const { text } = useTheme().themeColors;
  return (
    <PopupOverlay visible={visible} label={popupName(undefined, messages)} onRequestClose={onContinue}>
      <PopupContent
        icon="ui-exclamation-big"
        iconColor={appPrimaryColor}
        showCircle={false}
        messages={messages}
        buttons={[
          { label: 'Continue editing', color: appPrimaryColor, onPress: onContinue },
          {
            label: 'Discard changes',
            color: text.secondary,
            onPress: onDiscard,
          },
        ]}
      />
    </PopupOverlay>
  );
}
