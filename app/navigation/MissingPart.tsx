// Stands where a screen has a name and a way to it, but no feature has brought it yet.
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '../../platform/text';
import { Icon } from '../design/icons/Icon';
import { messageScreenStyles } from '../design/sheets/MessageScreen';
import { useTheme, useThemedStyles } from '../design/theme/useTheme';

interface Props {
  icon?: string | null;
  name?: string | null;
  /** What it can do already. */
  children?: ReactNode;
}

export function MissingPart({ icon, name, children }: Props) {
  const styles = useThemedStyles(messageScreenStyles);
  const { tertiary } = useTheme().themeColors.text;
  return (
    <View style={styles.container}>
      <Icon name={icon || 'construction-sign'} size={48} style={{ color: tertiary }} />
      <Text style={styles.header} numberOfLines={3}>
        {name}
      </Text>
      <Text style={styles.message}>This part isn't there yet.</Text>
      {children}
    </View>
  );
}

/** "VideoModalScreen" is a name for code. */
const readable = (routeName: string) =>
  routeName.replace(/(Screen|Modal|Container)+$/, '').replace(/([a-z])([A-Z])/g, '$1 $2');

export const MissingScreen = ({ route }: { route: { name: string } }) => (
  <MissingPart name={readable(route.name)} />
);
