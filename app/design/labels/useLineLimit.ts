import { useTextSize } from '@/platform/ui/text';

/** For `numberOfLines`: doubles the lines in large text, where one holds little more than a word. */
export function useLineLimit(): (lines: number) => number {
  const factor = useTextSize() > 1.1 ? 2 : 1;
  return lines => lines * factor;
}
