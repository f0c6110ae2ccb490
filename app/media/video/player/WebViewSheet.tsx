// A web page or PDF that rises under the video, which keeps playing above it.
import { useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { supportedFeatures } from '@/app/core/config/capabilities';
import { Icon } from '@/app/design/icons/Icon';
import { IconType } from '@/app/design/icons/iconType';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';
import { SheetPdfView } from '@/app/media/viewers/SheetPdfView';
import { type WebPageHandle, WebPageView } from '@/app/media/viewers/WebPageView';
import { isUrlAPDF } from '@/app/navigation/webLinks';
import { DeviceUtil } from '@/platform/device';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';
import type { PlayerViewProps } from './playerProps';
import { SnappingSheet } from './SnappingSheet';
import { useSheetSlide } from './useSheetSlide';

export interface WebViewSheetProps
  extends Pick<
    PlayerViewProps,
    'safeAreaInsets' | 'screenHeight' | 'onCloseWebview' | 'settings' | 'isOnline'
  > {
  /** From the top of the safe area to the video's lower edge. */
  videoHeight: number;
  /** Null while the sheet is closed. */
  url: string | null;
}

type OpenSheetProps = WebViewSheetProps & { url: string };

export const WebViewSheet = ({ url, ...props }: WebViewSheetProps) =>
  url ? <OpenSheet {...props} key={url} url={url} /> : null;

function OpenSheet(props: OpenSheetProps) {
  const { safeAreaInsets, screenHeight, videoHeight, onCloseWebview } = props;
  const styles = useThemedStyles(createStyles);
  const height = screenHeight - safeAreaInsets.top;
  const slide = useSheetSlide(height, videoHeight, onCloseWebview);
  const opacity = slide.offset.interpolate({
    inputRange: [videoHeight, Math.max(height, videoHeight)],
    outputRange: [1, 0],
    extrapolate: 'clamp',
  });
  const page = <SheetPage {...props} onClose={() => slide.slideTo('closed')} />;
  return (
    <View style={[styles.layer, { top: safeAreaInsets.top }]}>
      <Animated.View style={[styles.backdrop, { top: videoHeight, opacity }]} />
      {DeviceUtil.os === 'ios' ? (
        <SnappingSheet slide={slide} bottomInset={safeAreaInsets.bottom}>
          {page}
        </SnappingSheet>
      ) : (
        <Animated.View
          style={[styles.panel, { bottom: videoHeight, transform: [{ translateY: slide.offset }] }]}
        >
          {page}
        </Animated.View>
      )}
    </View>
  );
}

function SheetPage({ url, settings, isOnline, onClose }: OpenSheetProps & { onClose(): void }) {
  const styles = useThemedStyles(createStyles);
  const webPage = useRef<WebPageHandle>(null);
  const isPdf = supportedFeatures.PDF_VIEWER() && isUrlAPDF(url);
  const [{ title, canGoBack }, setNavigation] = useState({ title: isPdf ? 'PDF' : '', canGoBack: false });
  return (
    <View aria-label={title || 'Web page'} role="dialog" style={styles.page}>
      <View style={styles.header}>
        {canGoBack ? (
          <TouchableOpacity
            accessibilityLabel="Back"
            accessibilityRole="button"
            onPress={() => webPage.current?.goBack()}
            style={styles.button}
          >
            <Icon name="ui-back" iconType={IconType.UI} size={20} style={styles.icon} />
          </TouchableOpacity>
        ) : (
          <View style={styles.button} />
        )}
        <Text accessibilityRole={title ? 'header' : undefined} numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <TouchableOpacity
          accessibilityLabel="Close"
          accessibilityRole="button"
          onPress={onClose}
          style={styles.button}
        >
          <Icon name="cross" size={16} style={styles.icon} />
        </TouchableOpacity>
      </View>
      {isPdf ? (
        <SheetPdfView url={url} isOnline={isOnline} />
      ) : (
        <WebPageView ref={webPage} url={url} settings={settings} onNavigationStateChange={setNavigation} />
      )}
    </View>
  );
}

const createStyles = ({ themeColors: { background, text } }: Theme) => {
  const color = text.primary;
  return StyleSheet.create({
    layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none' },
    backdrop: { ...StyleSheet.absoluteFill, backgroundColor: Colors.BLACK, pointerEvents: 'none' },
    panel: { ...StyleSheet.absoluteFill, backgroundColor: background.card },
    page: { flex: 1 },
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: 4,
      borderBottomWidth: 1,
      borderColor: background.separator,
    },
    button: {
      width: Metrics.buttonSize,
      height: Metrics.buttonSize,
      alignItems: 'center',
      justifyContent: 'center',
    },
    icon: { color },
    title: {
      ...getFontStyleForWeight(Fonts.weight.semibold),
      flex: 1,
      fontSize: Fonts.size.normal,
      textAlign: 'center',
      color,
    },
  });
};
