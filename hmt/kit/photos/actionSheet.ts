// The system's action sheet, filled from a list of entries.
import { type DependencyList, useMemo } from 'react';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { actionSheet } from '@/platform/alert';
import { showOverlay } from '@/platform/ui/overlay';

export interface ActionSheetItem {
  text: string;
  onPress?: () => void;
  isDestructive?: boolean;
}

export interface ActionSheetProps {
  items: readonly ActionSheetItem[];
  title?: string;
  /** Leaves out the entry "Cancel". */
  hideCancel?: boolean;
  /** Also called when the sheet is dismissed. */
  onCancel?: () => void;
}

export const useActionSheetItems = (factory: () => ActionSheetItem[], dependencies: DependencyList) =>
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller lists what its factory reads.
  useMemo(factory, dependencies);

/** Returns a callback that opens the sheet. */
export const useOpenActionSheet = ({ items, title, hideCancel = false, onCancel }: ActionSheetProps) =>
  useStableCallback(() => {
    const options = {
      title,
      options: items.map(({ text }) => text),
      destructiveButtonIndex: items.flatMap(({ isDestructive }, index) => (isDestructive ? [index] : [])),
    };
    const cancel = { options: [...options.options, 'Cancel'], cancelButtonIndex: items.length };
    const uncover = showOverlay(null);
    actionSheet({ ...options, ...(!hideCancel && cancel) }, index => {
      uncover();
      const item = index === undefined ? undefined : items[index];
      if (item) item.onPress?.();
      else onCancel?.();
    });
  });
