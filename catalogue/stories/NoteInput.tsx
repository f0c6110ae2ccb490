/*
 * Stacks one note input for each status in a short table, with handlers made by action in place of
 * real saving and loading.
 */
import { ScrollView } from 'react-native';
import type { NoteControls } from '@/app/content/item/userNote/NoteController';
import { NoteInput } from '@/app/content/item/userNote/NoteInput';
import { action } from '@/catalogue/engine/action';
import { callToActionFixture } from '@/catalogue/fixtures/callToAction';

const states: Pick<NoteControls, 'status' | 'text'>[] = [
  { status: 'ready', text: '' },
  { status: 'unsaved', text: 'He climbed a tree to see, and was seen.' },
  { status: 'unreadable', text: '' },
];

/**
 * The status doubles as the React key, so two states with the same status would need another key.
 */
export const NoteInputs = () => (
  <ScrollView>
    {states.map(state => (
      <NoteInput
        key={state.status}
        {...callToActionFixture}
        {...state}
        actions={undefined}
        textHint="Tap to add notes"
        changeNote={action('change note')}
        saveNote={action('save note')}
        reloadNote={action('reload note')}
      />
    ))}
  </ScrollView>
);
