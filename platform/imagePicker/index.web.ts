// Web implementation of the image picker: the camera gives a demo portrait, and the library is a sheet.

import { cameraPermission } from '@/platform/permissions/names';
import { Shell } from '@/platform/shell';
import { phone } from '@/platform/simulated/phone';
import { showLibrary } from './showLibrary.web';
import { type PickImage, permissionRefusal } from './types';

const demoUrl = (name: string) => `${Shell.mobileApiBaseUrl}/pictures/lighthouse/${name}/nat.jpg`;

const library = {
  'Harbour in summer': 'harbour-summer-evening',
  'Harbour in winter': 'harbour-winter',
  Lighthouse: 'merrin-light',
  'Boat shed': 'boat-shed',
  'Walking boots': 'walking-boots',
  Piano: 'piano-and-hymnals',
};

export const pick: PickImage = async (source, options) => {
  phone.ask('imagePicker', 'pick', source, options);
  if (source === 'library') {
    return showLibrary(Object.entries(library).map(([label, name]) => ({ label, url: demoUrl(name) })));
  }
  if (!(await phone.requestPermission(cameraPermission))) throw permissionRefusal;
  return demoUrl('nora-comeau');
};
