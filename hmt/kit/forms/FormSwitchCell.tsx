import { SwitchCell, type SwitchCellProps } from '@/hmt/kit/controls/SwitchCell';
import { useField } from '@/lib/forms/hooks';

interface Props extends Omit<SwitchCellProps, 'text' | 'on' | 'onChange'> {
  /** The field's name in the form. */
  name: string;
  label: string;
}

/** It is never touched: there is nothing that could be missing. */
export function FormSwitchCell({ name, label, ...cell }: Props) {
  const { value, setValue } = useField<boolean>(name);
  return <SwitchCell {...cell} on={Boolean(value)} onChange={setValue} text={label} />;
}
