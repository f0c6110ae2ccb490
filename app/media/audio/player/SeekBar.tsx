// The player's slider, with the elapsed and remaining time below it and a time badge above it during a drag.
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { formatSeconds } from '@/lib/formatSeconds';
import { Slider } from '@/platform/ui/slider';
import { Text } from '@/platform/ui/text';

export const SEEKBAR_HORIZONTAL_MARGIN = 20;
export const SEEKBAR_THUMB_HORIZONTAL_OFFSET = 14;
export const TIMESTAMP_HORIZONTAL_OFFSET = 26;

const keyStepSeconds = 5;
const badgeWidth = 80;

interface Props {
  position: number;
  /** 0 while it is unknown. */
  duration: number;
  disabled: boolean;
  onChangePosition(seconds: number): void;
}

export function SeekBar({ position, duration, disabled, onChangePosition }: Props) {
  const { width } = useWindowDimensions();
  const [slidingTime, setSlidingTime] = useState<number>();
  const time = slidingTime ?? position;

  return (
    <View style={styles.seekBar}>
      {slidingTime !== undefined && (
        <View testID="seekBadge" style={[styles.badge, { left: getBadgeLeft(time / duration || 0, width) }]}>
          <Text maxFontSizeMultiplier={1.2} style={styles.badgeText}>
            {formatSeconds(time)}
          </Text>
        </View>
      )}
      <Slider
        accessibilityLabel="Position"
        accessibilityValueText={formatSeconds(time) + (duration ? ` of ${formatSeconds(duration)}` : '')}
        value={position}
        maximumValue={duration}
        keyStep={keyStepSeconds}
        disabled={disabled}
        minimumTrackTintColor={Colors.WHITE}
        maximumTrackTintColor={Colors.WHITE_ALPHA_60}
        thumbTintColor={Colors.WHITE}
        onSlidingStart={setSlidingTime}
        onValueChange={seconds => {
          setSlidingTime(seconds);
          onChangePosition(seconds);
        }}
        onSlidingComplete={() => setSlidingTime(undefined)}
      />
      <View style={styles.times}>
        <Text style={styles.time}>{formatSeconds(time)}</Text>
        {duration > 0 && <Text style={styles.time}>-{formatSeconds(Math.max(duration - time, 0))}</Text>}
      </View>
    </View>
  );
}

/** Centers the badge over the thumb, as far as it stays on the screen. */
function getBadgeLeft(progress: number, windowWidth: number): number {
  const barWidth = windowWidth - 2 * SEEKBAR_HORIZONTAL_MARGIN;
  const travel = barWidth - 2 * SEEKBAR_THUMB_HORIZONTAL_OFFSET;
  const left = Math.round(progress * travel) - TIMESTAMP_HORIZONTAL_OFFSET;
  const overhang = SEEKBAR_HORIZONTAL_MARGIN - 4;
  return Math.min(Math.max(left, -overhang), barWidth - badgeWidth + overhang);
}

const styles = StyleSheet.create({
  seekBar: { marginHorizontal: SEEKBAR_HORIZONTAL_MARGIN },
  badge: {
    position: 'absolute',
    top: -44,
    width: badgeWidth,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: Colors.GREY_DARK_300,
    pointerEvents: 'none',
  },
  badgeText: {
    ...getFontStyleForWeight(Fonts.weight.semibold),
    color: Colors.WHITE,
    fontSize: Fonts.size.normal,
    fontVariant: ['tabular-nums'],
  },
  times: { flexDirection: 'row', justifyContent: 'space-between', marginTop: -8, pointerEvents: 'none' },
  time: { color: Colors.WHITE_ALPHA_80, fontSize: Fonts.size.smaller, fontVariant: ['tabular-nums'] },
});
