// The next event, as a card without a picture above the events list.
import { StyleSheet, View } from 'react-native';
import type { Timeframe } from '@/app/design/labels/timeframe';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Shadows } from '@/app/design/tokens/shadows';
import { Body } from './Body';
import { CardType } from './cardProps';
import { Footer } from './Footer';

interface FeaturedEvent {
  name?: string | null;
  subtitle?: string | null;
  timeframe?: Timeframe | null;
}

interface Props<Item> {
  item: Item;
  onPressLabel(item: Item): void;
  onPressShare(): void;
}

export function FeaturedEventListItem<Item extends FeaturedEvent>({
  item,
  onPressLabel,
  onPressShare,
}: Props<Item>) {
  const styles = useThemedStyles(createStyles);
  const open = () => onPressLabel(item);
  return (
    <View style={styles.card}>
      <Body
        cardType={CardType.EVENT}
        title={item.name}
        subtitle={item.subtitle}
        timeframe={item.timeframe}
        onPressCard={open}
      />
      <Footer
        label="SEE DETAILS"
        sharable
        showCalendar
        showCtaText
        showSeperator
        onPressLabel={open}
        onPressShare={() => onPressShare()}
      />
    </View>
  );
}

const createStyles = ({ themeColors }: Theme) =>
  StyleSheet.create({
    card: {
      ...Shadows.shadow1,
      margin: 8,
      backgroundColor: themeColors.background.card,
    },
  });
