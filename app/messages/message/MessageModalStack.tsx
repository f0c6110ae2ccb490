// The two screens of the message modal: the message, and what one of its buttons opens: a web page, a PDF or a video.
import { createStackNavigator, type StackScreenProps } from '@react-navigation/stack';
import { View } from 'react-native';
import { supportedFeatures } from '@/app/core/config/capabilities';
import type { ModalProps } from '@/app/core/lazy/lazyModal';
import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import { useAppSelector } from '@/app/core/store/hooks';
import { BackButton, BackButtonType } from '@/app/design/buttons/BackButton';
import { getSettings } from '@/app/design/church/settingsSlice';
import { useTheme } from '@/app/design/theme/useTheme';
import { generalNavigationStyle, makeStackScreenOptions } from '@/app/navigation/headers/headerOptions';
import { getNavigationSettings } from '@/app/navigation/navigation';
import type { ContentTarget } from '@/app/navigation/tabs';
import { isUrlAPDF } from '@/app/navigation/webLinks';
import { ScreenFocus } from '@/platform/ui/focus';
import { useSafeArea } from '@/platform/ui/safeArea';
import { MessageContainer } from './MessageContainer';

const PdfScreen = lazyScreen(async () => (await import('@/app/media/viewers/PdfScreen')).PdfScreen);
const VideoPlaybackContainer = lazyScreen(
  async () => (await import('@/app/media/video/container/VideoPlaybackContainer')).VideoPlaybackContainer,
);
const WebPageView = lazyScreen(async () => (await import('@/app/media/viewers/WebPageView')).WebPageView);

type ModalRoutes = {
  Message: { analyticsName: string };
  WebViewModal: { target?: ContentTarget } | undefined;
};

const Stack = createStackNavigator<ModalRoutes>();

// React Navigation warns of a screen that is named like the route around it.
const messageParams = { analyticsName: 'MessageModal' };

const canShow = ({ type }: ContentTarget) =>
  type === 'web_view' || type === 'video_playback' || (type === 'pdf' && supportedFeatures.PDF_VIEWER());

export function MessageModalStack({ uuid, navigation: modal }: ModalProps & { uuid: string }) {
  const bars = useAppSelector(getNavigationSettings);
  const { background } = useTheme().themeColors;
  const { bottom } = useSafeArea();
  const renderButton = (type: BackButtonType, onPress: () => void) => () => (
    <BackButton type={type} tintColor={bars.navBarTintColor} onPress={onPress} />
  );
  return (
    <Stack.Navigator
      screenOptions={{
        ...makeStackScreenOptions(bars),
        ...generalNavigationStyle(bars),
        cardStyle: { flex: 1, backgroundColor: background.default },
      }}
    >
      {/* Another message starts over on the first screen, with a new container. */}
      <Stack.Group navigationKey={uuid}>
        <Stack.Screen
          name="Message"
          initialParams={messageParams}
          options={{ title: '', headerLeft: renderButton(BackButtonType.CLOSE, () => modal.goBack()) }}
        >
          {({ navigation }) => (
            <View style={{ flex: 1, paddingBottom: bottom }}>
              <MessageContainer
                key={uuid}
                uuid={uuid}
                modal
                open={target => canShow(target) && navigation.navigate('WebViewModal', { target })}
              />
            </View>
          )}
        </Stack.Screen>
        <Stack.Screen
          name="WebViewModal"
          component={WebViewModal}
          options={({ navigation, route }) => ({
            title: route.params?.target?.name ?? '',
            headerLeft: renderButton(BackButtonType.BACK, () => navigation.goBack()),
          })}
        />
      </Stack.Group>
    </Stack.Navigator>
  );
}

function WebViewModal({ route, navigation }: StackScreenProps<ModalRoutes, 'WebViewModal'>) {
  const settings = useAppSelector(getSettings);
  const { type, url } = route.params?.target ?? {};
  if (!url) return null;
  return (
    <ScreenFocus>
      {type === 'video_playback' ? (
        <VideoPlaybackContainer url={url} settings={settings} navigation={navigation} />
      ) : supportedFeatures.PDF_VIEWER() && isUrlAPDF(url) ? (
        <PdfScreen uri={url} cache />
      ) : (
        <WebPageView url={url} settings={settings} />
      )}
    </ScreenFocus>
  );
}
