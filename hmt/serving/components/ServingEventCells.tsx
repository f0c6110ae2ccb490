import { Fragment } from 'react';
import type { ServingEvent } from '@/hmt/core/apiTypes/servingRecords';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { ServingEventCell } from './ServingEventCell';

/** Several times, with lines between them. */
export const ServingEventCells = ({ events }: { events: readonly ServingEvent[] }) =>
  events.map((event, index) => (
    <Fragment key={event.id}>
      {index > 0 && <Divider isInset />}
      <ServingEventCell event={event} />
    </Fragment>
  ));
