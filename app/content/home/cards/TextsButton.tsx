// A card's texts as the one button that opens it for the keyboard and screen readers, which read them as its name.
import type { ReactNode } from 'react';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  onPress?: () => void;
  children: ReactNode;
}

export const TextsButton = ({ onPress, children }: Props) => (
  <TouchableOpacity accessibilityRole="button" activeOpacity={1} hitSlop={touchArea} onPress={onPress}>
    {children}
  </TouchableOpacity>
);

/** Enough for a single line of text. */
const touchArea = { top: 12, bottom: 12 };
