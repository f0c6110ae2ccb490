import { badge, circle, OutlinePicture, type OutlinePictureProps, outlined } from './OutlinePicture';

const shapes = [
  outlined('M43 14h37a9 9 0 0 1 9 9v89a9 9 0 0 1-9 9H43a9 9 0 0 1-9-9V23a9 9 0 0 1 9-9z', 'white'),
  outlined('M34 29h55v74H34z', 'tint'),
  outlined('M56 21.5h9'),
  { ...outlined(circle(72, 21.5, 1)), strokeWidth: 1 },
  outlined(circle(61.5, 112, 4), 'white'),
  badge(27, 38),
  outlined(
    'M22 28h10a2 2 0 0 1 2 2v17a1 1 0 0 1-1.6.8L27 44l-5.4 3.8A1 1 0 0 1 20 47V30a2 2 0 0 1 2-2z',
    'tint',
  ),
  badge(96, 98),
  outlined('M93 88h6v7h6l-9 9-9-9h6z', 'tint'),
  outlined('M88 109h16'),
];

export default function ProfileMyListIllustration(props: OutlinePictureProps) {
  return <OutlinePicture {...props} viewBox="0 0 123 135" shapes={shapes} />;
}
