/*
 * Shows modals as sheets, popups and a full screen, each with short or long content. A shared
 * wrapper holds the visibility and offers a button for opening the modal again after it is closed.
 * The actions only log their press and don't close anything themselves. Content that needs state
 * or a hook is a component of its own.
 */
import { useState } from 'react';
import { action } from '@/catalogue/engine/action';
import { useErrorNotification } from '@/hmt/core/store/notification';
import { Button } from '@/hmt/kit/buttons/Button';
import { Tooltip } from '@/hmt/kit/cells/Tooltip';
import { Modal, type ModalProps } from '@/hmt/kit/modal/Modal';
import { PickerItems } from '@/hmt/kit/pickers/PickerItems';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { moduleStories } from './moduleStories';

const save = { text: 'save', onPress: action('Save') };
/**
 * Serves as the secondary action next to save, and is both labelled and logged as a cancel.
 */
const remove = { text: 'cancel', onPress: action('Cancel') };

/** Open at first, so that the catalogue's run sees it. */
function OpenedModal(props: Partial<ModalProps>) {
  const [isVisible, setIsVisible] = useState(true);
  // Visibility and onClose come after the spread, so a caller's props can't take them over. The
  // button stays mounted outside the modal, which makes reopening possible.
  return (
    <Box padding>
      <Button onPress={() => setIsVisible(true)} text="Open" />
      <Modal {...props} isVisible={isVisible} onClose={() => setIsVisible(false)} />
    </Box>
  );
}

/**
 * Numbered from 1 to 30, because the index starts at 0. That many lines are meant to be more than
 * a modal can show at once.
 */
const rules = Array.from(
  { length: 30 },
  (_, index) => `${index + 1}. Bring a cup, a chair and somebody who hasn't been here before.`,
);

/**
 * The lines are joined into a single text, so the modal gets one tall child and no list with a
 * scroll view of its own.
 */
const Rules = () => (
  <KitText padding type="text9">
    {rules.join('\n')}
  </KitText>
);

const days = ['Monday', 'Tuesday', 'Wednesday'].map((label, id) => ({ id, label }));

/**
 * The state starts at 0, the id of Monday, so a day is already chosen when the sheet opens.
 * Choosing another only moves the selection and doesn't close the sheet.
 */
function SheetWithPicker() {
  const [day, setDay] = useState(0);
  return (
    <OpenedModal subtitle="Breakwater Table" title="Day">
      <Box padding>
        <Tooltip content="Most groups meet in the evening." title="Days">
          <KitText>When do you meet?</KitText>
        </Tooltip>
      </Box>
      <PickerItems items={days} onChange={setDay} value={day} />
    </OpenedModal>
  );
}

const Popup = () => (
  <OpenedModal primaryAction={save} secondaryAction={remove} variant="popup">
    <KitText align="center" marginBottom="lg" marginHorizontal>
      Do you want to keep your changes?
    </KitText>
  </OpenedModal>
);

/**
 * Raises the error from inside the full-screen modal, which is opened with allowNotifications, so
 * the message can be seen together with the modal.
 */
function ToastButton() {
  const showError = useErrorNotification();
  return <Button margin onPress={() => showError('It could not be saved.')} text="Fail" />;
}

/**
 * The long sheet's subtitle appends a second name twenty times, which makes 21 names and tests a
 * header that can't fit on one line. The long popup leaves out the secondary action and so also
 * shows a popup with one button.
 */
export const modalStories = moduleStories('Church management|Modal', {
  Sheet: SheetWithPicker,
  'Long sheet': () => (
    <OpenedModal
      primaryAction={save}
      secondaryAction={remove}
      subtitle={`Ivy Marsh${', Jonah Marsh'.repeat(20)}`}
      title="House rules"
    >
      <Rules />
    </OpenedModal>
  ),
  Popup,
  'Long popup': () => (
    <OpenedModal primaryAction={save} variant="popup">
      <Rules />
    </OpenedModal>
  ),
  'Full screen': () => (
    <OpenedModal allowNotifications primaryAction={save} title="New message" variant="fullScreen">
      <ToastButton />
    </OpenedModal>
  ),
});
