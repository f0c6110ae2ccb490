import { StyleSheet, View } from 'react-native';
import type { ModalProps } from '@/app/core/lazy/lazyModal';
import { useAppSelector } from '@/app/core/store/hooks';
import { getSettings } from '@/app/design/church/settingsSlice';
import { useTheme } from '@/app/design/theme/useTheme';
import { PushCategoryContainer } from './PushCategoryContainer';

interface Props extends Partial<ModalProps> {
  /** For a place in which nothing is submitted. */
  hideActionButton?: boolean;
}

/** The church's push categories as a screen of their own. */
export function PushCategoriesScreen({ hideActionButton = false }: Props) {
  const settings = useAppSelector(getSettings);
  const { background } = useTheme().themeColors;
  return (
    <View style={[styles.page, { backgroundColor: background.default }]}>
      <PushCategoryContainer settings={settings} hideActionButton={hideActionButton} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
