// The filled button of a "call_to_action" or "give" property.
import { StyleSheet } from 'react-native';
import { takeAction } from '@/app/content/actions/takeAction';
import { truncateText } from '@/app/content/shortText';
import { roleOr } from '@/app/design/basics/roleOr';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import { getPrimaryColor } from '@/app/design/church/colors';
import { useTheme } from '@/app/design/theme/useTheme';
import { ItemType } from '@/app/media/kinds';
import { readText } from '@/app/storage/content/readJson';
import { toActionRecord } from './propertyData';
import type { PropertyProps } from './propertyProps';

const toLabel = (text: unknown) => truncateText(readText(text), 24).toUpperCase();

export function CallToAction(props: PropertyProps) {
  const { type, header, fields, settings, navigateToGivingLink } = props;
  const { primary } = useTheme().themeColors;
  const isGive = type === ItemType.GIVE;
  const givingLink = isGive && readText(fields.giving_link);
  return (
    <ActionButton
      label={isGive ? toLabel(header) || 'GIVE' : toLabel(fields.data)}
      onPress={() =>
        takeAction(
          toActionRecord(props),
          'Property List',
          givingLink ? () => navigateToGivingLink(givingLink) : undefined,
        )
      }
      backgroundColor={roleOr(primary.background, getPrimaryColor(settings))}
      containerStyle={styles.button}
      fullWidth
    />
  );
}

const styles = StyleSheet.create({ button: { marginTop: 12, marginBottom: 12, marginHorizontal: 20 } });
