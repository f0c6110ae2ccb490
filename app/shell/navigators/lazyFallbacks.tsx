// What is shown while a lazy-loaded screen is loading, and when a modal could not be loaded.
import { StyleSheet, View } from 'react-native';
import { getFailureTexts } from '@/app/core/errors/failureTexts';
import type { LazyFallbacks } from '@/app/core/lazy/fallbacks';
import { Indicator } from '@/app/design/buttons/Indicator';
import { ErrorPopup } from '@/app/design/popups/ErrorPopup';
import { useTheme } from '@/app/design/theme/useTheme';

export const LoadingView = () => (
  <View style={styles.loading}>
    <Indicator />
  </View>
);

export function LoadFailure({ onOk }: { onOk(): void }) {
  const { primary } = useTheme().themeColors;
  return <ErrorPopup appPrimaryColor={primary.background} {...getFailureTexts(false)} onOk={onOk} />;
}

export const lazyFallbacks: LazyFallbacks = { Loading: LoadingView, Failure: LoadFailure };

const styles = StyleSheet.create({ loading: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
