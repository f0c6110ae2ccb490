import type { EventFormKey, EventFormValues } from '@/hmt/events/form/eventFields';
import { useFormStore } from '@/lib/forms/hooks';
import { showAlert } from '@/platform/alert/dialogs';

const getParts = (name: EventFormKey, values: EventFormValues): string[] =>
  name === 'recurFreqModifier' && values.recurFrequency === 'MP'
    ? [0, 1].flatMap(row => [`${name}.${row}.weekOfMonth`, `${name}.${row}.dayOfWeek`])
    : [name];

/** For a header's `onBack`: the screen stays while one of the fields has an error, and says what is missing. */
export function useAlertOnBack(fields: readonly EventFormKey[]): () => Promise<boolean> {
  const form = useFormStore<EventFormValues>();
  return async () => {
    await form.settleInputs();
    const parts = fields.flatMap(name => getParts(name, form.getValues()));
    await Promise.all(parts.map(form.setTouched));
    const errors = fields.flatMap(name => form.getErrors(name));
    if (errors.length === 0) return true;
    await showAlert({
      title: 'Missing Information',
      message: ['', ...errors.map(error => `• ${error}`)].join('\n'),
      confirmationText: 'OK',
    });
    return false;
  };
}
