// The row of a "user_note" property: a private note that is stored only on the device.
import type { PropertyProps } from '@/app/content/item/properties/propertyProps';
import { readText } from '@/app/storage/content/readJson';
import { NoteController } from './NoteController';
import { NoteInput } from './NoteInput';

export function UserNoteProperty(props: PropertyProps) {
  const { uuid, userData, analyticsSaveEvent } = props;
  const { v1_id, hint_text } = props.fields;
  const v1Id = typeof v1_id === 'number' ? v1_id : readText(v1_id);
  return (
    <NoteController
      key={uuid}
      uuid={uuid}
      v1Id={v1Id}
      userData={userData}
      analyticsSaveEvent={analyticsSaveEvent}
    >
      {note => <NoteInput {...props} {...note} textHint={readText(hint_text)} />}
    </NoteController>
  );
}
