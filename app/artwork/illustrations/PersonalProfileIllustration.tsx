import { badge, circle, OutlinePicture, type OutlinePictureProps, outlined } from './OutlinePicture';
import { plus } from './symbols';

const shoulders = 'M20 119c0-24 18-41 42-41s42 17 42 41a4 4 0 0 1-4 4H24a4 4 0 0 1-4-4z';

const shapes = [
  outlined(circle(62, 46, 22) + shoulders, 'white'),
  badge(105, 104, 'tint'),
  outlined(`M105 104${plus}`, 'white'),
];

export default function PersonalProfileIllustration(props: OutlinePictureProps) {
  return <OutlinePicture {...props} viewBox="0 0 146 146" shapes={shapes} />;
}
