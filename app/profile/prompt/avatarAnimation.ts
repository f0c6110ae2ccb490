// The prompt's Lottie animation: a disc grows, a figure rises in it, and dots gather around it.
import { documentOf, group, moving, shapeLayer, still } from '@/app/artwork/skeletons/document';
import type { Animation } from '@/platform/ui/lottie/types';

type Point = [x: number, y: number];

export const avatarSize = { width: 350, height: 150 };

const lastFrame = 70;
const speed = 0.9;
const white = [1, 1, 1, 1];

const ellipse = (size: Point) => ({ ty: 'el', s: still(size), p: still([0, 0]) });

const paint = (color: number[], opacity = 100) => ({ ty: 'fl', c: still(color), o: still(opacity), r: 1 });

/** Scales from nothing to full size in a third of a second, overshooting a little. */
const popIn = (frame: number) =>
  moving([
    { t: frame, s: [0, 0], o: { x: 0.3, y: 0 }, i: { x: 0.4, y: 1.3 } },
    { t: frame + 20, s: [100, 100] },
  ]);

const dots: { center: Point; size: number; opacity: number }[] = [
  { center: [-92, -38], size: 16, opacity: 55 },
  { center: [96, 30], size: 20, opacity: 30 },
  { center: [-108, 28], size: 10, opacity: 30 },
  { center: [86, -48], size: 10, opacity: 80 },
  { center: [-78, 56], size: 7, opacity: 80 },
  { center: [120, -12], size: 7, opacity: 55 },
];

/** The channels are fractions from 0 to 1. */
export function createAvatarAnimation({ r, g, b }: Record<'r' | 'g' | 'b', number>): Animation {
  const color = [r, g, b, 1];
  const shapes = [
    group('Head', [ellipse([38, 38]), paint(white)], { p: still([0, -17]), s: popIn(20) }),
    group('Shoulders', [ellipse([68, 36]), paint(white)], { p: still([0, 26]), s: popIn(12) }),
    group('Disc', [ellipse([112, 112]), paint(color)], { s: popIn(0) }),
    // Shown from the first frame, so that the popup has no hole before the animation plays.
    group('Halo', [ellipse([136, 136]), paint(color, 15)]),
    ...dots.map(({ center, size, opacity }, index) =>
      group('Dot', [ellipse([size, size]), paint(color, opacity)], {
        p: still(center),
        s: popIn(26 + 4 * index),
      }),
    ),
  ];
  const { width, height } = avatarSize;
  const layer = shapeLayer('Avatar', shapes, { a: still([0, 0, 0]), p: still([width / 2, height / 2, 0]) });
  return { ...documentOf('Avatar', [layer]), fr: 60 * speed, op: lastFrame, w: width, h: height };
}
