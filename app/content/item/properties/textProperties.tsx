// The property rows that show one text: plain text, an address, a timeframe, or their own header.
import { StyleSheet } from 'react-native';
import { readTimeframe } from '@/app/content/actions/readTimeframe';
import { formatAddress } from '@/app/content/address';
import { formatTime } from '@/app/content/formatTime';
import { roleOr } from '@/app/design/basics/roleOr';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { ItemType } from '@/app/media/kinds';
import { readPrintable } from '@/app/storage/content/readJson';
import { useAtPresent } from '@/platform/appState/useAtPresent';
import { PropertyRow } from './PropertyRow';
import { PropertyText } from './PropertyText';
import type { PropertyProps } from './propertyProps';

export function PlainTextProperty(props: PropertyProps) {
  const { title, data } = props.fields;
  const styles = useThemedStyles(createStyles);
  return (
    <PropertyRow {...props}>
      <PropertyText settings={props.settings} style={props.type === ItemType.TEXT && styles.body}>
        {readPrintable(title) ?? readPrintable(data)}
      </PropertyText>
    </PropertyRow>
  );
}

export function AddressProperty(props: PropertyProps) {
  const { fields } = props;
  const [street, city, state, zip] = [fields.street, fields.city, fields.state, fields.zip].map(
    readPrintable,
  );
  return (
    <PropertyRow {...props}>
      <PropertyText settings={props.settings}>{formatAddress({ street, city, state, zip })}</PropertyText>
    </PropertyRow>
  );
}

export function TimeframeProperty(props: PropertyProps) {
  const text = useAtPresent(() => formatTime(readTimeframe(props.fields)));
  return (
    <PropertyRow {...props}>
      <PropertyText settings={props.settings}>{text}</PropertyText>
    </PropertyRow>
  );
}

/** For "add_to_contacts" and "share". */
export const ContactShareProperty = (props: PropertyProps) => (
  <PropertyRow {...props} hideHeader>
    <PropertyText settings={props.settings}>{props.header}</PropertyText>
  </PropertyRow>
);

const createStyles = ({ themeColors }: Theme) =>
  StyleSheet.create({
    body: {
      fontSize: Fonts.size.normal,
      fontWeight: Fonts.weight.regular,
      lineHeight: 23,
      color: roleOr(themeColors.text.primary, Colors.BLACK),
    },
  });
