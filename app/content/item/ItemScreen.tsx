// Interim item screen, with the user's notes on the item.
import { useEffect, useState } from 'react';
import { ItemType } from '@/app/media/kinds';
import type { ItemContainerProps } from '@/app/navigation/containerProps';
import { Placeholder } from '@/app/navigation/PlaceholderScreen';
import { ContainerChildrenDao } from '@/app/storage/content/ContainerChildrenDao';
import { ItemPropertiesDao } from '@/app/storage/content/ItemPropertiesDao';
import type { ItemProperty } from '@/app/storage/content/rows';
import { NoteBox } from './NoteBox';

async function findNotes(uuid: string, isContainer: boolean): Promise<ItemProperty[]> {
  const [only] = isContainer ? ((await new ContainerChildrenDao().getChildrenItems(uuid)) ?? []) : [];
  const properties = (await new ItemPropertiesDao().getProperties(only?.child ?? uuid)) ?? [];
  return properties.filter(({ type }) => type === ItemType.USER_NOTE);
}

export function ItemScreen({ uuid, icon, name, isContainerWithSingleChildItem }: ItemContainerProps) {
  const [notes, setNotes] = useState<ItemProperty[]>([]);
  useEffect(() => {
    findNotes(uuid, isContainerWithSingleChildItem).then(setNotes);
  }, [uuid, isContainerWithSingleChildItem]);
  return (
    <Placeholder icon={icon} name={name}>
      {notes.map(property => (
        <NoteBox key={property.uuid} uuid={property.uuid} />
      ))}
    </Placeholder>
  );
}
