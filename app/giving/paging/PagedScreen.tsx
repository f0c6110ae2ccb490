// The frame of the screens that page through the user's gifts or statements.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { NoInternetConnectionBanner } from '@/app/design/alerts/NoInternetConnectionBanner';
import { NoService } from '@/app/design/placeholders/NoService';
import { NoSignal } from '@/app/design/placeholders/NoSignal';
import { useTheme } from '@/app/design/theme/useTheme';

export interface PagedScreenProps {
  /** The screen was opened offline. It stays like that until it is closed, as after an error. */
  isOfflineOnMount: boolean;
  error: boolean;
  displayOfflineBanner: boolean;
}

interface Props extends PagedScreenProps {
  /** The list. */
  children: ReactNode;
}

export function PagedScreen({ isOfflineOnMount, error, displayOfflineBanner, children }: Props) {
  const { background } = useTheme().themeColors;
  return (
    <View style={[styles.screen, { backgroundColor: background.default }]}>
      {isOfflineOnMount ? <NoSignal /> : error ? <NoService /> : children}
      {displayOfflineBanner && !isOfflineOnMount && !error && <NoInternetConnectionBanner />}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
