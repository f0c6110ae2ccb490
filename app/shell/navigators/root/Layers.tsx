// Renders the layers (overlays and wrappers) that features have registered for a slot.
import { Fragment, type ReactNode } from 'react';
import type { Layer } from '@/app/core/store/feature';
import { useRegistered } from '@/app/core/store/registered';

/** One after the other: the later ones lie over the earlier. */
export function LayersOver({ place }: { place: Exclude<Layer, `around${string}`> }) {
  const layers = useRegistered().getLayers(place);
  return layers.reduce<ReactNode>(
    (below, Over) => (
      <Fragment key={place}>
        {below}
        <Over />
      </Fragment>
    ),
    null,
  );
}

interface AroundProps {
  place: Extract<Layer, `around${string}`>;
  children: ReactNode;
}

/** The first one is the outermost. */
export function LayersAround({ place, children }: AroundProps) {
  const layers = useRegistered().getLayers(place);
  return layers.reduceRight((inside, Around) => <Around key={place}>{inside}</Around>, children);
}
