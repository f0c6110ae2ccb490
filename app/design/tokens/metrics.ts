// App-wide layout metrics in points. Read once at start-up; layouts that follow the window must measure it
// during render.
import { Dimensions } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';

const isRefreshed = featureFlags.APP_UI_REFRESH();
const { width } = Dimensions.get('window');

export const Metrics = {
  ratio4to3: 0.75,
  ratio16to9: 0.5625,
  ratio12to5: 0.35714,
  buttonSize: 44,
  cardSummaryMaxTextLength: 280,
  cardSummaryMaxLineNumber: { default: 3, special: width <= 320 ? 5 : 7 },
  cardCategoryMaxTextLength: 20,
  cardSpacing: 10,
  cardHorizontalSpacing: 16,
  cardVerticalSpacing: 10,
  cardBorderRadius: isRefreshed ? 12 : 4,
  /** How far a card's picture grows once the card is fully in view. */
  cardScaling: 1.1,
  fullWidth: width,
  borderRadius: 12,
  listItemRowHeight: { sm: isRefreshed ? 80 : 72, md: 90, lg: 132, xl: 165 },
  listBottomPadding: 50,
} as const;
