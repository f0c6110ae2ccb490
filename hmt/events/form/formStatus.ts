// What the form's screens know of the edited event and of the last submit.
import { useState } from 'react';
import type { ValueOf } from '@/hmt/core/apiTypes/enumeration';
import { useForm } from '@/lib/forms/hooks';
import type { EventFormValues } from './eventFields';
import type { EditedEvent } from './initialValues';

export const EventFormStatuses = { Success: 'success', Warnings: 'warnings', Errors: 'errors' } as const;
export type EventFormStatuses = ValueOf<typeof EventFormStatuses>;

export interface ManageEventFormStatus {
  isEdit: boolean;
  /** These three are absent for a new event. */
  eventId?: number;
  event?: EditedEvent;
  occurrence?: string;
  /** Absent until the first submit has ended. */
  apiResponse?: {
    status: EventFormStatuses;
    /** The warnings, or the error. */
    messages?: string[];
    /** The saved event's id. */
    eventId?: number;
  };
}

export interface ManagedEvent {
  /** Absent for a new event. */
  event?: EditedEvent | null;
  groupId: number;
  /** The one that is edited. */
  occurrence?: string;
}

export const useInitializeManageEventFormStatus = ({
  event,
  occurrence,
}: ManagedEvent): ManageEventFormStatus =>
  useState(() => ({ isEdit: Boolean(event), eventId: event?.id, event: event ?? undefined, occurrence }))[0];

type Update = (changes: Partial<ManageEventFormStatus>) => void;

export function useManageEventFormStatus(): [ManageEventFormStatus, Update] {
  const { status, setStatus } = useForm<EventFormValues, ManageEventFormStatus>();
  return [status, changes => setStatus({ ...status, ...changes })];
}
