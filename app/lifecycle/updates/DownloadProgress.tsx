// Progress bar of the content download.
import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '@/app/design/theme/useTheme';
import type { CurrentDbInfo } from '@/app/tenant/record';
import { host } from '@/platform/host';

/** What a download has to bring, in the bytes that the phone counts. */
export const getDbDownloadSize = (info?: CurrentDbInfo) => info?.dbSizeCompressed || info?.dbSize || 0;

interface Look {
  color: string;
  /** With its height. */
  style?: StyleProp<ViewStyle>;
}

export function DownloadProgress({ dbDownloadSize, ...look }: Look & { dbDownloadSize: number }) {
  const [written, setWritten] = useState(0);
  useEffect(() => host.on('downloadBytesWritten', setWritten), []);
  // Without a size nothing can be said, and what is packed on the way can become larger than announced.
  return <DownloadProgressBar progress={dbDownloadSize ? written / dbDownloadSize : 0} {...look} />;
}

export function DownloadProgressBar({ progress, color, style }: Look & { progress: number }) {
  const { background } = useTheme().themeColors;
  const shown = Math.min(1, Math.max(0, progress));
  return (
    <View
      accessible
      aria-label="Download"
      aria-valuemax={100}
      aria-valuemin={0}
      aria-valuenow={Math.round(shown * 100)}
      role="progressbar"
      style={[styles.track, { backgroundColor: background.separator }, style]}
    >
      <View
        style={[
          styles.done,
          { backgroundColor: color, transform: [{ translateX: `${(shown - 1) * 100}%` }] },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { borderRadius: 3, overflow: 'hidden' },
  /** As long as the track: it is pushed in, which costs no layout. */
  done: { height: '100%', borderRadius: 3 },
});
