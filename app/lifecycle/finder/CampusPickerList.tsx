import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { TouchableOpacity } from '@/app/design/lists/touchables';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import type { Campus } from '@/app/storage/content/rows';
import { DeviceUtil } from '@/platform/device';
import { Text } from '@/platform/ui/text';

interface Props {
  data: Campus[];
  onPress(campus: Campus): void;
}

const rowHeight = 44;

/** More than this many are scrolled, and the last one is cut off to show it. */
const wholeRows = 3;
export const campusListHeight = 3.6 * rowHeight;

export function CampusPickerList({ data, onPress }: Props) {
  const isLong = data.length > wholeRows;
  return (
    <View>
      {DeviceUtil.os === 'ios' && <View style={styles.pointer} />}
      <ScrollView bounces={isLong} style={[styles.list, isLong && { height: campusListHeight }]}>
        {data.map((campus, index) => (
          <Fragment key={campus.uuid}>
            {index > 0 && <View style={styles.separator} />}
            <TouchableOpacity accessibilityRole="button" onPress={() => onPress(campus)} style={styles.row}>
              <Text style={styles.name}>{campus.name}</Text>
            </TouchableOpacity>
          </Fragment>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  /** Half of it sticks out, towards the field. */
  pointer: {
    position: 'absolute',
    top: -4,
    right: 13,
    width: 30,
    height: 30,
    backgroundColor: Colors.WHITE,
    transform: [{ rotate: '45deg' }],
  },
  list: { flexGrow: 0, borderRadius: 8, backgroundColor: Colors.WHITE },
  separator: { height: 1, backgroundColor: Colors.GREY_LIGHT_300 },
  row: { minHeight: rowHeight, justifyContent: 'center', paddingVertical: 6, paddingHorizontal: 20 },
  name: {
    ...getFontStyleForWeight(Fonts.weight.light),
    fontSize: Fonts.size.normal,
    color: Colors.GREY_DARK_300,
  },
});
