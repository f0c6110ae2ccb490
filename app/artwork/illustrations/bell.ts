import { badge, circle, outlined } from './OutlinePicture';

/** A bell with an empty badge at its upper right. */
export const bell = [
  outlined(circle(66, 27, 6), 'white'),
  outlined('M54 112a12 12 0 0 0 24 0z', 'tint'),
  outlined('M66 30a32 32 0 0 1 32 32c0 21 3 30 9 39H25c6-9 9-18 9-39a32 32 0 0 1 32-32z', 'white'),
  outlined('M26 101h80a6 6 0 0 1 0 12H26a6 6 0 0 1 0-12z', 'white'),
  badge(106, 40),
];
