// The form in which an event is written or edited. Its fields are the children.
import { type ReactNode, useRef, useState } from 'react';
import { Form } from '@/hmt/kit/forms/Form';
import type { FormStore } from '@/hmt/kit/forms/FormStore';
import type { EventFormValues } from './eventFields';
import { eventValidationSchema } from './eventSchema';
import { type ManagedEvent, useInitializeManageEventFormStatus } from './formStatus';
import { eventFormInitialTouchedFields, useEventFormInitialValues } from './initialValues';
import { SyncEventFields, SyncEventName } from './interlocks';
import { defaultLocale, type Locale, type Localize, translateToEnglish } from './localization';
import { type SubmitOptions, useOnSubmit } from './useOnSubmit';

interface Props extends ManagedEvent, SubmitOptions {
  /** The name of the zone of the group's campus. */
  campusTimezone?: string;
  ownerId: number;
  initialTouched?: readonly string[];
  localize?: Localize;
  locale?: Locale;
  children: ReactNode;
}

export function ManageEventForm({
  campusTimezone,
  event,
  groupId,
  occurrence,
  ownerId,
  onSave,
  onFailure,
  performRequest,
  initialTouched = eventFormInitialTouchedFields,
  localize = translateToEnglish,
  locale = defaultLocale,
  children,
}: Props) {
  const formRef = useRef<FormStore<EventFormValues>>(null);
  const [validationSchema] = useState(() => eventValidationSchema(localize, locale));
  return (
    <Form
      initialStatus={useInitializeManageEventFormStatus({ event, groupId, occurrence })}
      initialTouched={initialTouched}
      initialValues={useEventFormInitialValues({ campusTimezone, event, groupId, ownerId, localize })}
      onSubmit={useOnSubmit({ onSave, onFailure, performRequest, localize, formRef })}
      ref={formRef}
      validationSchema={validationSchema}
    >
      <SyncEventFields />
      <SyncEventName />
      {children}
    </Form>
  );
}
