import { Touchable, type TouchableProps } from '@/hmt/kit/press/Touchable';
import { type ActionSheetProps, useOpenActionSheet } from './actionSheet';

export type ActionSheetButtonProps = Omit<TouchableProps, 'onPress'> & ActionSheetProps;

/** A press on its children opens the sheet. */
export function ActionSheetButton({
  items,
  title,
  hideCancel,
  onCancel,
  ...touchable
}: ActionSheetButtonProps) {
  const open = useOpenActionSheet({ items, title, hideCancel, onCancel });
  return <Touchable {...touchable} onPress={open} />;
}
