// The account and the pictures of the tester commands. Only the demo server knows them.
import { Shell } from '@/platform/shell';

export const testAccount = { number: '021 555 0199', countryCode: 'NZL', code: '123456' };

const pictureUrl = (name: string) => `${Shell.mobileApiBaseUrl}/pictures/lighthouse/${name}/nat.jpg`;

export const testPictures = {
  avatar: pictureUrl('nora-comeau'),
  wallpaper: pictureUrl('harbour-winter'),
};
