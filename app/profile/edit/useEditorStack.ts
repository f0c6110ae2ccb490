import type { StackNavigationOptions } from '@react-navigation/stack';
import { useAppSelector } from '@/app/core/store/hooks';
import { useTheme } from '@/app/design/theme/useTheme';
import { makeStackScreenOptions, simpleModalNavigationOptions } from '@/app/navigation/headers/headerOptions';
import { getNavigationSettings } from '@/app/navigation/navigation';
import { useModalStatusBar } from '@/app/navigation/useModalStatusBar';

/** The screen options of the editor's stacks: a plain header, with the status bar matched to it. */
export function useEditorStack(): StackNavigationOptions {
  const bars = useAppSelector(getNavigationSettings);
  const theme = useTheme();
  useModalStatusBar();
  return {
    ...makeStackScreenOptions(bars),
    ...simpleModalNavigationOptions({ borderBottomWidth: 1, theme }),
  };
}
