import { bell } from './bell';
import { circle, OutlinePicture, type OutlinePictureProps, outlined } from './OutlinePicture';

const shapes = [
  ...bell,
  outlined('M103 30a3 3 0 0 1 6 0v10a3 3 0 0 1-6 0z', 'tint'),
  outlined(circle(106, 50, 3), 'tint'),
];

export default function NotificationBellIllustration(props: OutlinePictureProps) {
  return <OutlinePicture {...props} viewBox="0 0 146 146" shapes={shapes} />;
}
