import { StyleSheet, Switch, type SwitchProps } from 'react-native';
import { Covered } from '@/app/design/basics/Covered';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';

/** Shows a switch inside a touchable with that role, which takes the press. */
export const SwitchPicture = ({ isOn, color }: { isOn: boolean; color?: string }) => {
  const { primary } = useTheme().themeColors;
  return (
    <Covered isCovered style={styles.untouchable}>
      <Switch
        value={isOn}
        trackColor={{ true: color ?? primary.background, false: Colors.GREY }}
        thumbColor={Colors.WHITE}
        {...browserThumb}
      />
    </Covered>
  );
};

/** react-native-web has a color of its own for a switch that is on. */
const browserThumb = { activeThumbColor: Colors.WHITE } as SwitchProps;

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
