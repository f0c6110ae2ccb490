import type { Shape } from '@/platform/ui/drawing/types';
import { outlined } from './OutlinePicture';

const lines = ['34-84h8', '34-74h20', '8-58h50', '8-47h50', '8-36h50', '8-25h50', '8-14h30'];

/** Two sheets, one behind the other. The front one has its lower left corner at the point. */
export const documents = (x: number, y: number): Shape[] => {
  const from = `M${x} ${y}m`;
  return [
    outlined(`${from}22-108h56a5 5 0 0 1 5 5v82a5 5 0 0 1-5 5h-56a5 5 0 0 1-5-5v-82a5 5 0 0 1 5-5z`, 'tint'),
    outlined(`${from}5-96h47l16 16v75a5 5 0 0 1-5 5h-58a5 5 0 0 1-5-5v-86a5 5 0 0 1 5-5z`, 'white'),
    outlined(`${from}52-96v13a3 3 0 0 0 3 3h13z`, 'white'),
    outlined(`${from}9-87h16v15h-16z`),
    ...lines.map(line => outlined(from + line)),
  ];
};
