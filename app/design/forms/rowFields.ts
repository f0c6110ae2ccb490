// Hook that connects a form row to its fields: intercepts their callbacks and passes its error down.
import {
  Children,
  cloneElement,
  isValidElement,
  type ReactElement,
  type ReactNode,
  useId,
  useState,
  useSyncExternalStore,
} from 'react';
import type { TextField } from '@/platform/ui/text/types';
import { FormInput, type FormInputProps } from './FormInput';

/** A text field, or one that reports a choice through `onChange`. */
type Field = ReactElement<FormInputProps & { onChange?: (value: string) => void }>;

export interface RowFieldsProps {
  children?: ReactNode;
  /** What the clear button reports to have changed. */
  name?: string;
  header?: string;
  showHeader?: boolean;
  /** The header shows while a field has the focus or a text. */
  toggleHeaderOnInputValue?: boolean;
  /** Placeholders stay beside the header. */
  showPlaceholder?: boolean;
  /** A clear button comes with the first focus. */
  inputClearable?: boolean;
  /** The clear button is there before that. */
  displayClearButton?: boolean;
  error?: string;
  disabled?: boolean;
  onChangeText?: (name: string, value: string) => void;
  onTouched?: (name: string, isTouched: true) => void;
}

const subscribeToNothing = () => () => {};

/** Whether the form has a text for the row's only field. Re-renders only when that changes. */
function useHasValue([field, ...others]: Field[]): boolean {
  const { value = '', source } = (others.length === 0 && field?.props) || {};
  return useSyncExternalStore(source?.subscribe ?? subscribeToNothing, () => (source?.get() ?? value) !== '');
}

const isTextField = ({ type, props }: Field) => props.input ?? type === FormInput;

export function useRowFields({
  children,
  name,
  header,
  showHeader = false,
  toggleHeaderOnInputValue = false,
  showPlaceholder,
  inputClearable = false,
  displayClearButton = false,
  error,
  disabled,
  onChangeText,
  onTouched,
}: RowFieldsProps) {
  const errorId = useId();
  const fields = Children.toArray(children).filter(isValidElement) as Field[];
  const firstTextField = fields.find(isTextField);
  const [textField, setTextField] = useState<TextField>();
  const hasValue = useHasValue(fields);
  const [hadValue, setHadValue] = useState(hasValue);
  const [hasText, setHasText] = useState(hasValue);
  const [isFocused, setFocused] = useState(false);
  const [canClear, setCanClear] = useState(displayClearButton);
  const [isHeaderShown, setHeaderShown] = useState(showHeader || (toggleHeaderOnInputValue && hasValue));

  // The form may fill in a value later, such as a profile that has just been loaded, or reset it.
  if (hasValue !== hadValue) {
    setHadValue(hasValue);
    setHasText(hasValue);
    if (toggleHeaderOnInputValue) setHeaderShown(hasValue || isFocused);
  }

  const change = (field: Field) => (text: string) => {
    onChangeText?.(field.props.name ?? '', text);
    setHasText(text !== '');
  };

  const forAll = (field: Field) => ({
    error,
    placeholder: error || (isHeaderShown && !showPlaceholder) ? '' : field.props.placeholder,
  });

  const forTextField = (field: Field): FormInputProps => ({
    ...forAll(field),
    errorId,
    accessibilityLabel: field.props.accessibilityLabel ?? field.props.placeholder ?? header,
    clearable: inputClearable,
    disabled,
    setRef(it) {
      if (field === firstTextField) setTextField(it);
      field.props.setRef?.(it);
    },
    onChangeText: change(field),
    onFocus() {
      setFocused(true);
      if (toggleHeaderOnInputValue) setHeaderShown(true);
      setCanClear(inputClearable);
    },
    onBlur() {
      setFocused(false);
      onTouched?.(field.props.name ?? '', true);
      if (toggleHeaderOnInputValue && !hasText) setHeaderShown(false);
    },
  });

  return {
    fields: fields.map(field =>
      cloneElement(
        field,
        isTextField(field) ? forTextField(field) : { ...forAll(field), onChange: change(field) },
      ),
    ),
    errorId,
    isHeaderShown,
    isClearable: canClear && hasText && !disabled,
    clear() {
      if (!textField) return;
      textField.clear();
      if (name) onChangeText?.(name, '');
      setHasText(false);
      setFocused(true);
      setHeaderShown(true);
      // Whoever clears a field means to write something else.
      textField.focus();
    },
  };
}
