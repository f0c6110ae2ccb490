import * as z from 'zod/mini';
import { atMost, trimmedText } from '@/app/profile/forms/rules';
import { profileAddressFieldCharLimit } from '@/app/profile/names';

const line = trimmedText(atMost(profileAddressFieldCharLimit));

/** Every field may be empty. */
export const mailingAddressSchema = z.object({
  line1: line,
  line2: line,
  city: line,
  state: line,
  postcode: line,
  country: trimmedText(),
});
