// Hands calls, texts and emails to the phone's own apps. If there is none, the user is told.
import { showErrorNotification } from '@/hmt/core/store/notification';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { links } from '@/platform/links';

const openApp =
  (url: string, errorText: string): ModuleThunk<Promise<void>> =>
  async dispatch => {
    await links.open(url).catch(() => dispatch(showErrorNotification, errorText));
  };

/** An iPhone opens no address with blanks or brackets in it. */
const toDigits = (number: string) => number.replace(/[^\d+]/g, '');

/** The phone asks before it calls. */
export const makePhoneCall = (number: string) =>
  openApp(`tel:${toDigits(number)}`, 'The call could not be started.');

export const sendText = (number: string) =>
  openApp(`sms:${toDigits(number)}`, 'The text message could not be started.');

export const sendEmail = (address: string) =>
  openApp(`mailto:${encodeURIComponent(address).replace('%40', '@')}`, 'The email could not be started.');
