// The churches that a search has found.
import { FlashList } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { useLineLimit } from '@/app/design/labels/useLineLimit';
import { TouchableHighlight } from '@/app/design/lists/touchables';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { TenantLogo } from '@/app/lifecycle/finder/TenantLogo';
import type { Tenant } from '@/app/tenant/record';
import { ListCell } from '@/platform/ui/focus';
import { CachedPicture } from '@/platform/ui/picture';
import { Text } from '@/platform/ui/text';

interface Props {
  items: { key: string; tenant: Tenant }[];
  onSelect(church: Tenant): void;
}

export const ChurchList = ({ items, onSelect }: Props) => (
  <FlashList
    CellRendererComponent={ListCell}
    data={items}
    ItemSeparatorComponent={Separator}
    keyboardShouldPersistTaps="handled"
    renderItem={({ item }) => <ChurchRow church={item.tenant} onPress={onSelect} />}
  />
);

const Separator = () => <View style={styles.separator} />;

function ChurchRow({ church, onPress }: { church: Tenant; onPress(church: Tenant): void }) {
  const limitLines = useLineLimit();
  return (
    <TouchableHighlight
      accessibilityRole="button"
      accessibilityLabel={church.name}
      onPress={() => onPress(church)}
      underlayColor={Colors.GREY_LIGHT_300}
    >
      <View style={styles.row}>
        {featureFlags.DARK_MODE() ? (
          <TenantLogo url={church.brandmarkUrl} style={styles.logo} />
        ) : (
          <CachedPicture source={{ uri: church.brandmarkUrl }} style={styles.plainLogo} />
        )}
        <Text numberOfLines={limitLines(1)} style={styles.name} testID="searchList_tenantName">
          {church.name}
        </Text>
      </View>
    </TouchableHighlight>
  );
}

const styles = StyleSheet.create({
  separator: { height: 1, marginLeft: 20, backgroundColor: Colors.GREY_LIGHT_300 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 70, paddingHorizontal: 20 },
  logo: { marginRight: 20, borderColor: Colors.BLACK_ALPHA_20 },
  plainLogo: { width: 50, height: 50, marginRight: 20 },
  name: {
    ...getFontStyleForWeight(Fonts.weight.semibold),
    flex: 1,
    fontSize: Fonts.size.large,
    color: Colors.GREY_DARK_300,
  },
});
