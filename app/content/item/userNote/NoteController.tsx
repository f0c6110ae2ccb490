// Connects the note of one property to its stored text.
import { type ReactNode, useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';
import type { PropertyServices } from '@/app/content/item/properties/propertyProps';
import type { NotesUserData } from '@/app/storage/userData/NotesUserData';
import { getSavedTexts, type TextsState } from '@/app/storage/userData/savedTexts';
import { whenLeaving } from '@/platform/appState/whenLeaving';

export interface NoteControls extends Pick<TextsState, 'status'> {
  text: string;
  changeNote(text: string): void;
  /** Called when the user has finished. Sends "TakeNote" if the note has changed since the last time. */
  saveNote(): void;
  reloadNote(): void;
}

interface Props extends Pick<PropertyServices, 'analyticsSaveEvent' | 'userData'> {
  uuid: string;
  /** The row id under which an earlier version of the app stored the note. */
  v1Id?: number | string;
  children(note: NoteControls): ReactNode;
}

const getNote = (userNotes: NotesUserData, uuid: string, v1Id: Props['v1Id']) =>
  getSavedTexts(userNotes, uuid, {
    async read() {
      const rows = await userNotes.get(uuid, v1Id);
      if (rows?.length === 0 && (await userNotes.create({ uuid, text: '' }))) {
        console.log(`Note created for ${uuid}`);
      }
      return rows && { text: rows[0]?.text ?? '' };
    },
    async write(_, text) {
      const isSaved = await userNotes.update({ uuid, text });
      if (isSaved) console.log(`Note saved for ${uuid}`);
      return isSaved;
    },
  });

export function NoteController({ uuid, v1Id, userData, analyticsSaveEvent, children }: Props) {
  const note = getNote(userData.userNotes, uuid, v1Id);
  const { texts, status } = useSyncExternalStore(note.subscribe, note.getState);
  const text = texts?.text ?? '';
  /** What was typed in this view since the last event. */
  const change = useRef<{ from: string; to: string }>(undefined);

  function changeNote(to: string) {
    change.current = { from: change.current?.from ?? text, to };
    note.edit('text', to);
  }

  async function saveNote() {
    if (!(await note.save()) || !change.current) return;
    const { from, to } = change.current;
    change.current = undefined;
    if (from !== to) analyticsSaveEvent({ event: 'TakeNote', attributes: { UUID: uuid } });
  }

  const leave = useEffectEvent(() => void saveNote());
  useEffect(() => whenLeaving(() => leave()), []);

  return children({ text, status, changeNote, saveNote, reloadNote: note.read });
}
