// Routes of what people prefer: how often, with whom and when they serve.
import { z } from 'zod';
import { Refusal } from '@/server/hmt/refusal';
import { id, paged, type Route, route } from '@/server/hmt/route';
import { presentPreferences, presentPreferredTime, presentRosterPlace } from './present';
import { demandDecision, demandRelative } from './rights';
import { servingOf } from './state';

/** A time on the device's clock, without an offset. It is returned as it was sent. */
const clockTime = z.string().regex(/^\d{4}-\d\d-\d\d[ T]\d\d:\d\d(:\d\d)?$/);

export const preferenceRoutes: Route[] = [
  route('GET scheduling/individuals/{id}/positions', {}, call => {
    const person = demandRelative(call, call.ids.id);
    const places = servingOf(call.church).roster.filter(({ personId }) => personId === person.id);
    return paged(places, call.paging, place => presentRosterPlace(call, place));
  }),

  route('GET scheduling/individuals/{id}/preferences', {}, call =>
    presentPreferences(call, demandRelative(call, call.ids.id)),
  ),

  route(
    'PUT scheduling/individuals/{id}/preferences',
    {
      body: {
        serveWithFamily: z.boolean().optional(),
        preferenceType: z.enum(['UNLIMITED', 'WEEKS_PER_MONTH', 'WEEKS_OF_MONTH']).optional(),
        preference: z.array(z.int().min(1).max(5)).nullable().optional(),
      },
    },
    call => {
      const person = demandDecision(call, call.ids.id);
      const { individualId, ...known } = presentPreferences(call, person);
      servingOf(call.church).preferences.set(individualId, { ...known, ...call.body });
      return presentPreferences(call, person);
    },
  ),

  route('GET scheduling/individuals/{id}/preference_times', {}, call => {
    const person = demandRelative(call, call.ids.id);
    const { roster, preferredTimes } = servingOf(call.church);
    const times = preferredTimes.filter(({ positionId }) => roster.find(positionId).personId === person.id);
    return paged(times, call.paging, time => presentPreferredTime(call, time));
  }),

  route(
    'POST scheduling/individuals/{id}/preference_times',
    {
      body: {
        positionId: id,
        individualId: id.optional(),
        start: clockTime,
        end: clockTime,
        // The app's own, until the time is saved.
        id: z.union([z.string(), z.int()]).optional(),
        isNew: z.boolean().optional(),
        categoryId: id.optional(),
      },
    },
    call => {
      const person = demandDecision(call, call.ids.id);
      const { positionId, individualId = person.id, start, end } = call.body;
      const { roster, preferredTimes } = servingOf(call.church);
      if (individualId !== person.id || roster.get(positionId)?.personId !== person.id) {
        throw new Refusal('INVALID', 'The position is somebody else’s');
      }
      return presentPreferredTime(call, preferredTimes.add({ positionId, start, end }));
    },
  ),

  route('PUT scheduling/preference_times/{id}', { body: { start: clockTime, end: clockTime } }, call => {
    const { roster, preferredTimes } = servingOf(call.church);
    const time = preferredTimes.find(call.ids.id);
    demandDecision(call, roster.find(time.positionId).personId);
    return presentPreferredTime(call, Object.assign(time, call.body));
  }),

  route('DELETE scheduling/preference_times/{id}', {}, call => {
    const { roster, preferredTimes } = servingOf(call.church);
    const time = preferredTimes.find(call.ids.id);
    demandDecision(call, roster.find(time.positionId).personId);
    preferredTimes.delete(time);
  }),
];
