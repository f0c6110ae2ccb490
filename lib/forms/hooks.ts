// How the components inside a form read and change it. Each re-renders only when what it reads has changed.
import { useContext, useMemo, useSyncExternalStore } from 'react';
import { type FieldArrayWithId, useFieldArray as useLibraryFieldArray, useWatch } from 'react-hook-form';
import { FormContext } from './Form';
import type { FormStore } from './FormStore';

export function useFormStore<Values extends object = Record<string, unknown>>(): FormStore<Values> {
  const form = useContext(FormContext);
  if (!form) throw new Error('There is no form around this component');
  return form as unknown as FormStore<Values>;
}

/** `read` must give the same value until something has changed, and so no new objects. */
function useFormState<Value>(read: (form: FormStore) => Value): Value {
  const form = useFormStore() as unknown as FormStore;
  return useSyncExternalStore(form.subscribe, () => read(form));
}

/** The form as a whole, such as for its save button. */
export function useForm<Values extends object = Record<string, unknown>, Status = unknown>() {
  const { getValues, setValue, setTouched, setStatus, reset, submitForm } = useFormStore<Values>();
  return {
    /** Whether the values differ from the initial ones. */
    dirty: useFormState(form => form.isDirty),
    isValid: useFormState(form => form.isValid),
    /** True until what `onSubmit` returned has resolved. */
    isSubmitting: useFormState(form => form.isSubmitting),
    status: useFormState(form => form.status) as Status,
    setStatus: setStatus as (status: Status) => void,
    initialValues: useFormState(form => form.initialValues) as Values,
    getValues,
    setValue,
    setTouched,
    reset,
    submitForm,
  };
}

/** The setters resolve once the form is validated. */
export interface FieldHelpers<Value> {
  setValue(value: Value): Promise<void>;
  setTouched(): Promise<void>;
}

interface FieldState<Value> extends FieldHelpers<Value> {
  /** For inputs that read their value once, and are rendered anew with this as their `key`. */
  initialValue: Value;
  /** Also set while the field is untouched, when it isn't to be shown yet. */
  error?: string;
  touched: boolean;
}

export interface Field<Value> extends FieldState<Value> {
  value: Value;
}

function useFieldState<Value>(name: string): FieldState<Value> {
  const { setValue, setTouched } = useFormStore();
  return {
    initialValue: useFormState(form => form.getInitialValue(name)) as Value,
    error: useFormState(form => form.getError(name)),
    touched: useFormState(form => form.isTouched(name)),
    setValue: value => setValue(name, value),
    setTouched: () => setTouched(name),
  };
}

/** One field by its name, such as "phone.mobile" or "items.0.name". */
export function useField<Value = string>(name: string): Field<Value> {
  const { control } = useFormStore().library;
  return { ...useFieldState<Value>(name), value: useWatch({ control, name }) as Value };
}

/**
 * The field of a text input, which follows `source` by itself. A keystroke re-renders nothing around the input, until
 * the text or its error comes or goes.
 */
export function useTextField<Value = string>(name: string) {
  const form = useFormStore();
  const source = useMemo(() => ({ get: () => form.getText(name), subscribe: form.subscribe }), [form, name]);
  return {
    ...useFieldState<Value>(name),
    source,
    isEmpty: useFormState(form => form.getText(name) === ''),
  };
}

/** A field shows its error only once it is touched. */
export const getShownError = ({ error, touched }: Pick<Field<unknown>, 'error' | 'touched'>) =>
  touched ? error : undefined;

/** The same as props of the church-management kit's inputs. */
export function getErrorProps(field: Pick<Field<unknown>, 'error' | 'touched'>) {
  const error = getShownError(field);
  return error ? { hasError: true, subtext: error } : { hasError: false };
}

/** For inputs whose error may show from the first change on. */
export async function onFormValueChange<Value>(field: FieldHelpers<Value>, value: Value): Promise<void> {
  await field.setValue(value);
  await field.setTouched();
}

/** The first error that one of these fields shows, for a row that leads to them. */
export const useFirstError = (names: readonly string[]): string | undefined =>
  useFormState(form => names.filter(form.isTouched, form).flatMap(form.getErrors, form)[0]);

/** The values of these fields. The component re-renders only when one of them changes. */
export function useFormValues<Values extends object, Name extends keyof Values & string>(
  names: readonly Name[],
): Pick<Values, Name> {
  const values: unknown[] = useWatch({ control: useFormStore().library.control, name: names });
  return Object.fromEntries(names.map((name, index) => [name, values[index]])) as Pick<Values, Name>;
}

/** A list of records that the user can add to. Each has a `key` for React, which stays with it. */
export function useFieldArray<Item extends object>(name: string) {
  const { library, validate } = useFormStore();
  const list = useLibraryFieldArray({ control: library.control, name, keyName: 'key' });
  return {
    items: list.fields as unknown as (Item & Pick<FieldArrayWithId<object, never, 'key'>, 'key'>)[],
    append(item: Item) {
      list.append(item, { shouldFocus: false });
      return validate();
    },
    remove(index: number) {
      list.remove(index);
      return validate();
    },
  };
}
