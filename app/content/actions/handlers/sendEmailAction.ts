// Starts an e-mail to the property's address.
import type { ActionRecord } from '@/app/content/actions/actionRecord';
import { openLink } from '@/app/navigation/webLinks';
import { readText } from '@/app/storage/content/readJson';

export async function sendEmailAction({ data }: ActionRecord) {
  if (readText(data)) await openLink(`mailto:${data}`);
}
