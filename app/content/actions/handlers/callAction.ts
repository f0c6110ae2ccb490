// Dials the property's phone number.
import type { ActionRecord } from '@/app/content/actions/actionRecord';
import { openLink } from '@/app/navigation/webLinks';
import { readPrintable } from '@/app/storage/content/readJson';

export async function callAction({ data }: ActionRecord) {
  if (readPrintable(data)) await openLink(`tel:${data}`);
}
