// Saves the item as a card in the phone's contacts.
import type { ActionRecord } from '@/app/content/actions/actionRecord';
import { readItemWithProperties } from '@/app/content/actions/readSubject';
import { Permissions, requireAndroidRuntimePermissions } from '@/app/services/device/permissions';
import { alert } from '@/platform/alert';
import { QvContacts } from '@/platform/contacts';
import type { ContactCard } from '@/platform/contacts/types';
import { contactsPermission } from '@/platform/permissions/names';
import { buildContactCard } from './buildContactCard';

const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

export async function addToContactsAction(record: ActionRecord) {
  let card: ContactCard;
  try {
    const { item, properties } = await readItemWithProperties(record.item);
    card = buildContactCard(item, properties);
  } catch (error) {
    return alert('Alert', messageOf(error));
  }
  if (requireAndroidRuntimePermissions() && !(await Permissions.grantPermissions(contactsPermission))) {
    return alert('Failed to save contact.', "App settings doesn't allow to save contacts.");
  }
  await QvContacts.addContact(card).then(
    () => alert('Success', 'Contact was saved.'),
    error => alert('Error', messageOf(error)),
  );
}
