import { documents } from './documents';
import { badge, OutlinePicture, type OutlinePictureProps, outlined } from './OutlinePicture';

const dollar =
  'm6.36-8.48a7.2 7.2 0 1 0-6.36 10.58a3 3 0 1 1-2.65 4.41a2.1 2.1 0 0 0-3.71 1.97a7.2 7.2 0 1 0 6.36-10.58a3 3 0 1 1 2.65-4.41a2.1 2.1 0 0 0 3.71-1.97z';

const shapes = [
  ...documents(21, 126),
  badge(105, 105),
  outlined('M105 88.5v4M105 117.5v4'),
  outlined(`M105 105${dollar}`, 'tint'),
];

export default function ProfileMyGivingIllustration(props: OutlinePictureProps) {
  return <OutlinePicture {...props} viewBox="0 0 146 146" shapes={shapes} />;
}
