import { StyleSheet, View } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import type { Campus } from '@/app/storage/content/rows';
import { Text } from '@/platform/ui/text';
import { CampusPicker } from './CampusPicker';
import { fieldLabelStyle } from './fields';

interface Props {
  data: Campus[];
  selectedCampus?: Campus | null;
  onSelect(campus: Campus): void;
}

export const CampusSelection = ({ data, selectedCampus, onSelect }: Props) =>
  data.length > 0 && (
    <View style={styles.block}>
      <Text style={fieldLabelStyle}>YOUR CAMPUS</Text>
      <CampusPicker
        data={data}
        selectedItem={selectedCampus}
        onSelect={onSelect}
        placeholder="Select your campus"
      />
    </View>
  );

const styles = StyleSheet.create({
  block: {
    minHeight: 60,
    marginHorizontal: 20,
    marginBottom: 20,
    borderBottomWidth: 1,
    borderBottomColor: Colors.GREY_LIGHT_100,
  },
});
