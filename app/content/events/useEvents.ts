// Loads the events of a container, and again when the campus or the container's filter changes, or when events
// have ended while the user was elsewhere.
import { useCallback, useEffect, useState } from 'react';
import { type EventRow, type EventSections, EventsFetch } from '@/app/content/containers/fetch/EventsFetch';
import { getFilters } from '@/app/content/containers/filter';
import { useAppSelector } from '@/app/core/store/hooks';
import { getSetting } from '@/app/design/church/settings';
import type { ContainerProps } from '@/app/navigation/containerProps';
import { ContainerChildrenDao } from '@/app/storage/content/ContainerChildrenDao';
import { readOrThrow } from '@/app/storage/content/readOrThrow';
import { getSelectedCampusUuid } from '@/app/tenant/campus';
import { useIsScreenFocused } from '@/lib/hooks/useIsScreenFocused';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { appState } from '@/platform/appState';

/** There is no paging. */
const maxEvents = 500;

const noEvents: EventSections = {};

/** The chosen filter containers, or all of them. A choice that the content or the campus lacks doesn't count. */
async function readFilterContainers(uuid: string, campus: string, filters: string[]) {
  const all = readOrThrow(await new ContainerChildrenDao().getFilterContainers(uuid, campus)).map(
    row => row.uuid,
  );
  const chosen = all.filter(container => filters.includes(container));
  return chosen.length > 0 ? chosen : all;
}

function hasEnded({ start_time, end_time, all_day }: EventRow) {
  const end = new Date(Math.max(start_time, end_time ?? 0) * 1000);
  // What lasts all day ends with its last date, of which only the beginning may be stored.
  if (all_day) end.setHours(24, 0, 0, 0);
  return end.getTime() < Date.now();
}

interface Outcome {
  /** Which load it answers. */
  load: unknown;
  /** Absent when the load has failed. */
  data?: EventSections;
}

export function useEvents({ uuid, nav_action, settings }: ContainerProps) {
  const campus = useAppSelector(getSelectedCampusUuid);
  const filters = useAppSelector(state => getFilters(state, uuid));
  const fixedStart = getSetting<number>(settings, 'ui.events.day.start');
  const load = useCallback(async () => {
    const containers = nav_action === 'filter' ? await readFilterContainers(uuid, campus, filters) : [uuid];
    return EventsFetch(containers, {
      lastKey: fixedStart ?? Math.floor(Date.now() / 1000),
      limit: maxEvents,
    });
  }, [uuid, nav_action, campus, filters, fixedStart]);

  const [outcome, setOutcome] = useState<Outcome>();
  const isLoading = outcome?.load !== load;
  useEffect(() => {
    if (!isLoading) return;
    let isNewest = true;
    load()
      .catch(error => void console.warn("The events can't be read", error))
      .then(data => isNewest && setOutcome({ load, data }));
    return () => {
      isNewest = false;
    };
  }, [load, isLoading]);

  const replaceEnded = useStableCallback(async () => {
    // A church that sets the first day shows past events on purpose.
    if (
      fixedStart ||
      !Object.values(outcome?.data ?? noEvents)
        .flat()
        .some(hasEnded)
    )
      return;
    try {
      const data = await load();
      // The filter or the campus may have changed meanwhile.
      setOutcome(latest => (latest?.load === load ? { load, data } : latest));
    } catch (error) {
      console.warn("The events can't be read", error);
    }
  });
  const isFocused = useIsScreenFocused();
  useEffect(() => {
    if (isFocused) return appState.subscribe(state => void (state === 'active' && replaceEnded()));
  }, [isFocused, replaceEnded]);

  const hasFailed = !isLoading && !outcome?.data;
  return {
    data: (!isLoading && outcome?.data) || noEvents,
    isLoading,
    onTryAgain: hasFailed ? () => setOutcome(undefined) : undefined,
  };
}
