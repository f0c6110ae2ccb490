// The popup that invites a signed-out user to create a profile.
import { useMemo, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { roleOr } from '@/app/design/basics/roleOr';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import { popupContentStyles } from '@/app/design/popups/PopupContent';
import { PopupOverlay } from '@/app/design/popups/PopupOverlay';
import type { Theme } from '@/app/design/theme/theme';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { getRGBFromHex } from '@/app/design/tokens/colorMath';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { useMount } from '@/lib/hooks/useMount';
import { Lottie } from '@/platform/ui/lottie';
import type { LottiePlayer } from '@/platform/ui/lottie/types';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';
import { avatarSize, createAvatarAnimation } from './avatarAnimation';

/**
 * Only the color and the two callbacks are required. Without `visible` the popup is open, so a
 * parent may also control it by rendering it or not.
 */
interface Props {
  visible?: boolean;
  appPrimaryColor: string;
  /** The label of the way out. */
  message?: string;
  onContinue(): void;
  /**
   * Called by the button below and also by `onRequestClose`, so closing the popup in another way
   * counts as skipping.
   */
  onSkip(): void;
}

const heading = 'Create your profile';

/**
 * Only the picture and the texts scroll. Both buttons lie outside the scroll view, so they stay in
 * reach when large text makes the body higher than the popup.
 */
export function ProfilePrompt({
  visible = true,
  appPrimaryColor,
  message = 'Remind me later',
  onContinue,
  onSkip,
}: Props) {
  // The frame comes from styles shared with other popup content. Those of this popup are kept
  // apart in `styles`.
  const popup = useThemedStyles(popupContentStyles);
  const styles = useThemedStyles(profilePromptStyles);
  const { primary } = useTheme().themeColors;
  return (
    <PopupOverlay label={heading} visible={visible} onRequestClose={onSkip}>
      <View style={popup.container}>
        <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.body} style={popup.scroll}>
          <AvatarAnimation color={appPrimaryColor} />
          <Text role="heading" aria-level={2} style={styles.heading}>
            {heading}
          </Text>
          <Text style={[styles.text, styles.supportingText]}>
            Register to customize your app experience and gain access to the latest features
          </Text>
        </ScrollView>
        <ActionButton
          backgroundColor={roleOr(primary.background, appPrimaryColor)}
          label="CREATE PROFILE"
          onPress={onContinue}
          testID="profilePromptContinue"
        />
        <TouchableOpacity
          accessibilityRole="button"
          onPress={onSkip}
          style={styles.skip}
          testID="profilePromptSkip"
        >
          <Text style={styles.text}>{message}</Text>
        </TouchableOpacity>
      </View>
    </PopupOverlay>
  );
}

/**
 * Counted from the moment the animation is mounted. A shorter delay would let it start while the
 * popup is still moving.
 */
const slideInMs = 500;

/** An avatar in the church's color. It plays once, after the popup has slid in. */
function AvatarAnimation({ color }: { color: string }) {
  // Null until the player is mounted, hence the optional call in the timer.
  const player = useRef<LottiePlayer>(null);
  // Builds the animation again only for another color. Without the memo, each render would hand
  // the player a new source object.
  const source = useMemo(() => createAvatarAnimation(getRGBFromHex(color)), [color]);
  useMount(() => {
    const timer = setTimeout(() => player.current?.play(), slideInMs);
    // If the popup goes away within the half second, the pending timer is cancelled and nothing
    // tries to play.
    return () => clearTimeout(timer);
  });
  // No automatic start is requested here. Playing is left to the timer, and `loop={false}` ends it
  // after one run.
  return <Lottie ref={player} loop={false} source={source} style={avatarStyle} />;
}

/**
 * The spread gives the animation's own size, and `maxWidth` keeps it inside a popup narrower than
 * that.
 */
const avatarStyle = { ...avatarSize, maxWidth: '100%', marginVertical: 30 } as const;

function profilePromptStyles({ themeColors }: Theme) {
  // The shared base of both text styles. It is spread first, so the font settings after it can
  // override it.
  const text = {
    textAlign: 'center',
    color: themeColors.text.secondary,
  } as const;
  // The skip button has minimum sizes instead of fixed ones, so it can grow with a longer
  // `message` or a larger system font.
  return StyleSheet.create({
    body: { alignItems: 'center', paddingHorizontal: 10 },
    heading: { ...text, ...getFontStyleForWeight(Fonts.weight.semibold), fontSize: Fonts.size.larger },
    text: { ...text, fontSize: Fonts.size.normal },
    supportingText: { maxWidth: 250, marginTop: 10 },
    skip: { justifyContent: 'center', minWidth: 160, minHeight: 44, marginTop: 10, marginBottom: 20 },
  });
}
