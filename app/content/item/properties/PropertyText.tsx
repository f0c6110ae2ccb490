// A row's content in the property text style and the church's font.
import { useContext } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import type { Settings } from '@/app/design/church/settings';
import { ReskinContext } from '@/app/design/icons/ReskinContext';
import { useTheme } from '@/app/design/theme/useTheme';
import { getPropertyTextStyles } from '@/app/media/properties';
import { Text } from '@/platform/ui/text';

interface Props {
  settings: Settings;
  style?: StyleProp<TextStyle>;
  children?: string | null;
}

export function PropertyText({ settings, style, children }: Props) {
  const { isReskinEnabled } = useContext(ReskinContext);
  const theme = useTheme();
  return <Text style={[getPropertyTextStyles(settings, isReskinEnabled, theme), style]}>{children}</Text>;
}
