/*
 * Pins down which picture an item gets and what happens when its image data is missing, empty or
 * malformed. The tables call the pure helpers directly and compare the app's own placeholders with
 * the imported assets.
 */
import * as Images from '@/app/images/images';
import {
  getImageSource,
  getImagesForItem,
  getImageUrl,
  placeholderImages,
  shouldShowTopImage,
  stringifyItemImages,
} from './pictures';

const own = [{ sqr: 'own' }];
const parentImages = [{ sqr: 'parent' }];

// In order: own picture, video thumbnail, parent's picture, the church's placeholder, the app's.
// In the second case the own picture has no square rendition, so the video wins. An empty address
// counts as missing. Audio items skip everything between their own picture and the app's default.
test.each([
  [{ images: own, videoThumbUrl: 'video' }, { uri: 'own' }],
  [{ images: [{ lmw: 'wide' }], videoThumbUrl: 'video', parentImages }, { uri: 'video' }],
  [{ images: [], parentImages, placeholderImageUrl: 'church' }, { uri: 'parent' }],
  [{ placeholderImageUrl: 'church' }, { uri: 'church' }],
  [{ placeholderImageUrl: '' }, Images.placeholder_sqr],
  [{ isAudio: true, images: own }, { uri: 'own' }],
  [{ isAudio: true, parentImages, videoThumbUrl: 'video' }, Images.audioCardDefaultTrans],
])('of %j the picture is %j', (item, source) => {
  expect(getImageSource(item)).toEqual(source);
});

// Broken JSON counts as no picture. The address is read from JSON only, so renditions passed as an
// object give a picture but no address.
test.each([
  ['[{"lmw":"wide"}]', { lmw: 'wide' }, 'wide'],
  ['[]', null, undefined],
  ['null', null, undefined],
  ['[{', null, undefined],
  ['[null]', null, undefined],
  [{ lmw: 'wide' }, { lmw: 'wide' }, undefined],
  [{}, null, undefined],
  [undefined, null, undefined],
])('a row with %j has the picture %j and the address %j', (images, picture, url) => {
  expect(getImagesForItem(images)).toEqual(picture);
  expect(getImageUrl(images)).toBe(url);
});

// Text passes through untouched, even `[]`, whereas an empty array becomes null.
test('bookmarks keep pictures as text', () => {
  expect([[], {}, undefined, null].map(images => stringifyItemImages(images))).toEqual([
    null,
    null,
    null,
    null,
  ]);
  expect(stringifyItemImages('[]')).toBe('[]');
  expect(stringifyItemImages(own)).toBe('[{"sqr":"own"}]');
});

// `[]` as text is not empty, so it counts as having images.
test('photo rows need no picture above the list', () => {
  expect(shouldShowTopImage({ images: '[]', template: 'list-72dp' })).toBe(true);
  expect(shouldShowTopImage({ images: '[]', template: 'list-132dp-photo-no-label' })).toBe(false);
  expect(shouldShowTopImage({ images: null })).toBe(false);
});

// Without a deciding template, heights from 90 up to 131 get the wide placeholder and 132 the
// natural one. In the second case the template wins over the height of 72.
test.each([
  [72, 'list-72dp-thumb', Images.placeholder_sqr],
  [72, 'list-90dp-thumb', Images.placeholder_lmw],
  [90, undefined, Images.placeholder_lmw],
  [131, undefined, Images.placeholder_lmw],
  [132, undefined, Images.placeholder_nat],
] as const)('a picture %i high in %s waits behind its placeholder', (height, template, placeholder) => {
  expect(placeholderImages.getImageDefaultSourceFromApp(height, template)).toBe(placeholder);
});
