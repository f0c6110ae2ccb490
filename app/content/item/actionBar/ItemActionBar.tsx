// The row of large buttons below an item's header. Messages and the video player show it too.
import { StyleSheet, View } from 'react-native';
import { isOfferedOnThisDevice } from '@/app/content/actions/takeAction';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getShadow } from '@/app/design/tokens/shadows';
import { ActionBarButton, type BarAction, type SharedButtonProps } from './ActionBarButton';

interface Props extends SharedButtonProps {
  actions?: BarAction[] | null;
  showBottomBorder?: boolean;
  useShadow?: boolean;
}

export function ItemActionBar({ actions, showBottomBorder, useShadow: hasShadow, ...shared }: Props) {
  const styles = useThemedStyles(createStyles);
  const offered = actions?.filter(isOfferedOnThisDevice);
  if (!offered?.length) return null;
  return (
    <View style={[styles.bar, hasShadow ? styles.shadow : showBottomBorder && styles.border]}>
      {offered.map(action => (
        <ActionBarButton key={action.uuid} {...action} {...shared} />
      ))}
    </View>
  );
}

const createStyles = ({ themeColors: { background }, isDarkMode }: Theme) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      minHeight: 64,
      backgroundColor: background.default,
    },
    border: {
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderColor: background.separator,
    },
    shadow: getShadow(isDarkMode),
  });
