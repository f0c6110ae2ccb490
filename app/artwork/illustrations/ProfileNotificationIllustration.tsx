import { bell } from './bell';
import { OutlinePicture, type OutlinePictureProps, outlined } from './OutlinePicture';
import { cross } from './symbols';

const shapes = [...bell, outlined(`M106 40${cross}`, 'tint')];

export default function ProfileNotificationIllustration(props: OutlinePictureProps) {
  return <OutlinePicture {...props} viewBox="0 0 146 146" shapes={shapes} />;
}
