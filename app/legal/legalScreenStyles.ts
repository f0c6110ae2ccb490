// The look that all legal and help screens share.
import { StyleSheet } from 'react-native';
import type { Theme } from '@/app/design/theme/theme';
import { DeviceUtil } from '@/platform/device';

export const legalScreenStyles = ({ themeColors }: Theme) =>
  StyleSheet.create({
    container: { flex: 1, padding: 20, backgroundColor: themeColors.background.card },
  });

/** Keeps the end of a document clear of the bottom edge: by padding on Android, by an inset on iOS. */
const bottomSpace = 55;

export const getContentContainerStyle = () => ({
  paddingBottom: DeviceUtil.os === 'android' ? bottomSpace : 0,
});

export const getContentInset = () => (DeviceUtil.os === 'ios' ? { bottom: bottomSpace } : undefined);
