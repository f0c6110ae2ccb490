// The values of the form in which a need is written.
import { createContext, useContext } from 'react';
import * as z from 'zod/mini';
import type { NeedContent, NeedItemContent } from '@/hmt/core/apiTypes/needRecords';
import { formatISO8601Date } from '@/hmt/kit/format/dates';
import { getNowISO } from '@/hmt/kit/format/now';
import { getStringValidator } from '@/hmt/kit/forms/getStringValidator';
import { newUuid } from '@/platform/uuid';

export const ManageNeedField = {
  name: 'name',
  description: 'description',
  coordinatorId: 'coordinatorId',
  isPublic: 'isPublic',
  items: 'items',
} as const;

export interface NeedFormItem {
  /** The server's id, or a UUID for an item that was added in the form. */
  id: number | string;
  name: string;
  /** ISO 8601. */
  date: string;
  /** Only of an item that was there before. */
  assigneeId?: number | null;
}

export interface NeedFormValues extends NeedContent {
  items: NeedFormItem[];
}

export const getEmptyNeedItem = (): NeedFormItem => ({ id: newUuid(), name: '', date: getNowISO() });

export const getEmptyNeed = (coordinatorId: number): NeedFormValues => ({
  name: '',
  description: '',
  coordinatorId,
  isPublic: false,
  items: [getEmptyNeedItem()],
});

/** When no answer came. */
export const MAY_BE_SAVED = 'The need may have been saved.';

export const toWireItem = ({ name, date, assigneeId }: Omit<NeedFormItem, 'id'>): NeedItemContent => ({
  name,
  date: formatISO8601Date(date),
  ...(assigneeId !== undefined && { assigneeId }),
});

const required = (requiredMessage: string) => getStringValidator({ required: true, requiredMessage });

/** An item's date may have passed since it was chosen. */
export const needSchema = z.object({
  name: required('Title is required'),
  /** 0 if the coordinator has left the church. */
  coordinatorId: z.number().check(z.positive('Coordinator is required')),
  items: z.array(z.object({ name: required('Name is required'), date: required('Date is required') })),
});

interface ManagedNeed {
  groupId: number;
  /** Absent for a new need. */
  needId?: number;
}

/** For the form's fields. */
export const ManageNeedContext = createContext<ManagedNeed>({ groupId: 0 });
export const useManagedNeed = () => useContext(ManageNeedContext);
