// The screens other than content in a tab's stack: their names and header options.
import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ScreenLook } from '@/app/core/store/feature';
import { screenWithBackButton } from '@/app/navigation/headers/headerOptions';
import { SettingsButtonContainer } from '@/app/navigation/headers/SettingsButton';

interface TabScreen {
  options(look: ScreenLook): StackNavigationOptions;
  /** Which event tells that it was seen. */
  analyticsName?: string;
  hasTabBar?: boolean;
  /** The small players stay away from it. */
  hidesPlayers?: boolean;
}

const titled =
  (title: string) =>
  ({ bars, ...screen }: ScreenLook) =>
    screenWithBackButton(
      bars,
      (screen.route.params as { screenTitle?: string })?.screenTitle ?? title,
    )(screen);

export const tabScreens: Record<string, TabScreen> = {
  ProfileScreen: {
    options: ({ navigation, bars }) => ({
      ...screenWithBackButton(bars, 'Profile')({ navigation }),
      headerRight: () => <SettingsButtonContainer tintColor={bars.navBarTintColor} navigation={navigation} />,
    }),
    analyticsName: 'Profile',
    hidesPlayers: true,
  },
  SettingsScreen: { options: titled('Settings'), hidesPlayers: true },
  DownloadsScreen: { options: titled('Downloads'), analyticsName: 'Downloads', hidesPlayers: true },
  SplashScreen: { options: titled(''), hasTabBar: true },
  AllTransactions: { options: titled('Transactions') },
  TransactionDetails: { options: titled('Transactions') },
  GivingStatementsContainer: { options: titled('Giving Statements') },
  GivingStatementPDFContainer: { options: titled('Giving Statement') },
  PDFContainer: { options: titled('PDF') },
};
