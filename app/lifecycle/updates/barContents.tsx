// The contents of the download bar in each of its states.
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { getAccessibilityAttributes, touchSlop } from '@/app/design/basics/accessibility';
import { Icon } from '@/app/design/icons/Icon';
import { LazySvgIcon } from '@/app/design/icons/LazySvgIcon';
import { useTheme } from '@/app/design/theme/useTheme';
import { Metrics } from '@/app/design/tokens/metrics';
import * as Images from '@/app/images/images';
import type { CurrentDbInfo } from '@/app/tenant/record';
import { DeviceUtil } from '@/platform/device';
import { motion } from '@/platform/ui/animation/motion';
import { CachedPicture } from '@/platform/ui/picture';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';
import { DownloadProgress, getDbDownloadSize } from './DownloadProgress';

/** The bar keeps its size, so its texts can grow only a little. */
const growth = { maxFontSizeMultiplier: 1.2 };

export const pillHeight = 34;

interface IndicatorProps {
  primaryColor: string;
  tenantCurrentDbInfo?: CurrentDbInfo;
}

export function DownloadingIndicator({ primaryColor, tenantCurrentDbInfo }: IndicatorProps) {
  const { text } = useTheme().themeColors;
  return (
    <View style={styles.rounded}>
      <Text {...growth} style={[styles.downloading, { color: text.tertiary }]}>
        Downloading updates...
      </Text>
      <DownloadProgress
        color={primaryColor}
        dbDownloadSize={getDbDownloadSize(tenantCurrentDbInfo)}
        style={styles.progress}
      />
    </View>
  );
}

interface ButtonProps {
  primaryColor: string;
  onPress: () => void;
}

const PillButton = ({
  label,
  onPress,
  children,
}: {
  label: string;
  onPress: () => void;
  children: ReactNode;
}) => (
  <TouchableOpacity
    {...getAccessibilityAttributes(label, 'button')}
    // The pill's border goes off its height.
    hitSlop={touchSlop(Metrics.buttonSize, pillHeight - 2)}
    onPress={onPress}
    style={[styles.rounded, styles.row]}
  >
    {children}
  </TouchableOpacity>
);

/** Turns upright when it appears. */
function TurningIn({ children }: { children: ReactNode }) {
  const [turned] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const easing = Easing.inOut(Easing.ease);
    const turn = Animated.timing(turned, { toValue: 1, duration: 420, easing, ...motion });
    turn.start();
    return () => turn.stop();
  }, [turned]);
  const rotate = turned.interpolate({ inputRange: [0, 1], outputRange: ['-45deg', '0deg'] });
  return <Animated.View style={{ transform: [{ rotate }] }}>{children}</Animated.View>;
}

export const RefreshButton = ({ primaryColor, onPress }: ButtonProps) => (
  <PillButton label="Refresh" onPress={onPress}>
    <View style={styles.before}>
      <TurningIn>
        <CachedPicture source={Images.refreshImage} tintColor={primaryColor} style={styles.picture} />
      </TurningIn>
    </View>
    <Text {...growth} style={[styles.text, { color: primaryColor }]}>
      Refresh
    </Text>
  </PillButton>
);

export const ViewNewMessageButton = ({ primaryColor, onPress }: ButtonProps) => (
  <PillButton label="ViewNewMessage" onPress={onPress}>
    <LazySvgIcon name="DeepLinkBubbleText" fill={primaryColor} />
    <Text {...growth} style={[styles.text, styles.after, { color: primaryColor }]}>
      View new Message
    </Text>
  </PillButton>
);

export const UpdatedCheck = ({ primaryColor }: Pick<ButtonProps, 'primaryColor'>) => (
  <View style={[styles.rounded, styles.row]}>
    <Icon name="check-2" size={16} style={[styles.before, styles.check, { color: primaryColor }]} />
    <Text {...growth} role="status" style={[styles.text, { color: primaryColor }]}>
      Updated
    </Text>
  </View>
);

const styles = StyleSheet.create({
  rounded: { flex: 1, borderRadius: pillHeight / 2 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  downloading: { marginTop: 11, fontSize: 12, textAlign: 'center', backgroundColor: 'transparent' },
  progress: { height: 6, marginHorizontal: 15, marginTop: DeviceUtil.os === 'ios' ? 8 : 6 },
  picture: { width: 16, height: 16 },
  before: { marginRight: 6 },
  after: { marginLeft: 4 },
  check: { marginBottom: 4 },
  text: { fontSize: 14 },
});
