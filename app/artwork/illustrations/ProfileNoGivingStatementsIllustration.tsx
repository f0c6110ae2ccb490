import { documents } from './documents';
import { badge, circle, filled, OutlinePicture, type OutlinePictureProps, outlined } from './OutlinePicture';
import { cross } from './symbols';

const shapes = [
  ...documents(9, 113),
  filled(circle(93, 92, 21), 'white'),
  badge(93, 92, 'none'),
  outlined(`M93 92${cross}`, 'tint'),
];

export default function ProfileNoGivingStatementsIllustration(props: OutlinePictureProps) {
  return <OutlinePicture {...props} viewBox="0 0 121 121" shapes={shapes} />;
}
