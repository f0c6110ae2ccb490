import { StyleSheet, View } from 'react-native';
import { Text } from '../../../platform/text';
import { TouchableOpacity } from '../../../platform/touch';
import type { Theme } from '../../design/theme/theme';
import { useThemedStyles } from '../../design/theme/useTheme';
import { Fonts } from '../../design/tokens/fonts';
import { Metrics } from '../../design/tokens/metrics';
import { useAppDispatch, useAppSelector } from '../../shell/hooks';
import { getAllCampusesSorted, getSelectedCampusUuid } from '../../tenant/campus';
import { switchCampus } from '../../tenant/campusActions';

/** The church's campuses side by side: a press chooses one, and the tabs follow. */
export function CampusChoice() {
  const dispatch = useAppDispatch();
  const styles = useThemedStyles(createStyles);
  const campuses = useAppSelector(getAllCampusesSorted);
  const selected = useAppSelector(getSelectedCampusUuid);
  if (campuses.length === 0) return null;
  return (
    <View accessibilityLabel="Your campus" accessibilityRole="radiogroup" style={styles.campuses}>
      {campuses.map(({ uuid, name }) => (
        <TouchableOpacity
          key={uuid}
          accessibilityRole="radio"
          aria-checked={uuid === selected}
          onPress={() => dispatch(switchCampus(uuid))}
          style={[styles.campus, uuid === selected && styles.selected]}
        >
          <Text style={styles.name}>{name}</Text>
        </TouchableOpacity>
      ))}
    </View>
  );
}

const createStyles = ({ themeColors: { background, primary, text } }: Theme) =>
  StyleSheet.create({
    campuses: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'center',
      gap: 8,
      marginHorizontal: 16,
    },
    campus: {
      minHeight: Metrics.buttonSize,
      maxWidth: '100%',
      justifyContent: 'center',
      paddingHorizontal: 18,
      borderRadius: Metrics.buttonSize / 2,
      borderWidth: 2,
      borderColor: background.card,
      backgroundColor: background.card,
    },
    selected: { borderColor: primary.default },
    name: { fontSize: Fonts.size.standard, color: text.primary },
  });
