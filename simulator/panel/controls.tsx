// The panel's shared controls.
import { type ReactNode, useId } from 'react';

/**
 * The controls keep no values of their own: the caller passes the current value in and gets the
 * new one through `onChange`, so a control moves only when its caller renders it again. Ids from
 * `useId` tie headings and labels to their elements, even with several instances on a page.
 */
export function Section({ title, hint, children }: { title: string; hint?: string; children: ReactNode }) {
  const id = useId();
  return (
    <section aria-labelledby={id}>
      <h3 id={id}>{title}</h3>
      {hint && <p className="hint">{hint}</p>}
      {children}
    </section>
  );
}

/**
 * Pairs of the value handed to `onChange` and the text shown. `Choice` uses the text as React key
 * and `Pick` the value, so these must be distinct within a list.
 */
type Options<Value> = readonly (readonly [value: Value, label: string])[];

interface ChoiceProps<Value> {
  label: string;
  value: Value;
  options: Options<Value>;
  onChange(value: Value): void;
}

/** Two or three choices, all in sight. */
export function Choice<Value extends string | boolean | number>({
  label,
  value,
  options,
  onChange,
}: ChoiceProps<Value>) {
  // Radio buttons sharing a name form one group, so each `Choice` needs its own.
  const name = useId();
  return (
    <fieldset className="choice">
      <legend>{label}</legend>
      <div className="choices">
        {options.map(([option, text]) => (
          <label key={text}>
            <input type="radio" name={name} checked={option === value} onChange={() => onChange(option)} />
            <span>{text}</span>
          </label>
        ))}
      </div>
    </fieldset>
  );
}

/** One of many. */
export function Pick<Value extends string>({
  label,
  value,
  options,
  onChange,
  isDisabled,
}: ChoiceProps<Value> & { isDisabled?: boolean }) {
  // A select hands back strings, which is why `Value` is limited to them here, while `Choice`
  // passes on the original boolean or number.
  const id = useId();
  return (
    <div className="pick">
      <label htmlFor={id}>{label}</label>
      <select
        id={id}
        value={value}
        disabled={isDisabled}
        onChange={event => onChange(event.target.value as Value)}
      >
        {options.map(([option, text]) => (
          <option key={option} value={option}>
            {text}
          </option>
        ))}
      </select>
    </div>
  );
}

interface SwitchProps {
  label: string;
  isOn: boolean;
  onChange(isOn: boolean): void;
}

export function Switch({ label, isOn, onChange }: SwitchProps) {
  return (
    <label className="switch">
      <span>{label}</span>
      <input
        type="checkbox"
        role="switch"
        checked={isOn}
        aria-checked={isOn}
        onChange={event => onChange(event.target.checked)}
      />
    </label>
  );
}

interface FieldProps {
  label: string;
  value: string;
  placeholder?: string;
  onChange(text: string): void;
}

/**
 * Passes on the text exactly as typed, spaces included; trimming is up to the caller, as in
 * `Announcement`.
 */
export function Field({ label, value, placeholder, onChange }: FieldProps) {
  const id = useId();
  return (
    <div className="field">
      <label htmlFor={id}>{label}</label>
      <input
        id={id}
        value={value}
        placeholder={placeholder}
        spellCheck={false}
        autoComplete="off"
        onChange={event => onChange(event.target.value)}
      />
    </div>
  );
}

interface ButtonProps {
  children: ReactNode;
  /** Without it the button sends the form around it. */
  onPress?(): void;
  isDisabled?: boolean;
  isGrave?: boolean;
  /**
   * Takes effect when the button mounts; turning it on later doesn't move the focus.
   */
  hasFocus?: boolean;
}

/**
 * With `onPress` the type is "button", so that a press inside a form doesn't submit it as well.
 */
export function Button({ children, onPress, isDisabled, isGrave, hasFocus }: ButtonProps) {
  return (
    <button
      type={onPress ? 'button' : 'submit'}
      className={isGrave ? 'button grave' : 'button'}
      disabled={isDisabled}
      // biome-ignore lint/a11y/noAutofocus: only where a button takes the place of the one just pressed
      autoFocus={hasFocus}
      onClick={onPress}
    >
      {children}
    </button>
  );
}
