import { badge, circle, filled, OutlinePicture, type OutlinePictureProps, outlined } from './OutlinePicture';
import { check } from './symbols';

const globe = circle(66, 84, 42);
const west = 'M27.9 66.2c8-2 15 2 17 9s-2 9 2 15c4 6 1 13-5 14-5 1-9 1-12.3.8A42 42 0 0 1 27.9 66.2z';
const east = 'M100.4 59.9c-8 1-18 0-20 7s3 11 10 12 8 10 15.1 19.5A42 42 0 0 0 100.4 59.9z';

const shapes = [
  filled(globe, 'tint'),
  filled(west, 'white'),
  filled(east, 'white'),
  outlined(west),
  outlined(east),
  outlined('M58 110c5-3 13-2 14 2s-6 6-11 5-7-5-3-7z', 'white'),
  outlined(globe),
  outlined('M66 74c-6-10-19-20-19-36a19 19 0 0 1 38 0c0 16-13 26-19 36z', 'white'),
  outlined(circle(66, 38, 7), 'tint'),
  filled(circle(106, 106, 21), 'white'),
  badge(106, 106, 'none'),
  outlined(`M106 106${check}`, 'tint'),
];

export default function CampusChoiceIllustration(props: OutlinePictureProps) {
  return <OutlinePicture {...props} viewBox="0 0 146 146" shapes={shapes} />;
}
