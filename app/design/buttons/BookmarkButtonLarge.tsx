import { useContext, useEffect, useRef } from 'react';
import { StyleSheet, type ViewInstance } from 'react-native';
import { getAccessibilityAttributes, touchSlop } from '@/app/design/basics/accessibility';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { Metrics } from '@/app/design/tokens/metrics';
import { TouchableOpacity } from '@/platform/ui/touch';
import { BookmarkCueContext } from './BookmarkCueContext';

export const bookmarkButtonLargeIconSize = 28;

interface Props {
  isBookmarked?: boolean;
  onPress?: () => void;
  onColor?: string;
  /** The same as `onColor` when absent. */
  offColor?: string;
  buttonSize?: number;
  iconSize?: number;
}

/** Adds or removes a bookmark: an icon alone, for headers and cards. */
export function BookmarkButtonLarge({
  isBookmarked,
  onPress,
  onColor,
  offColor = onColor,
  buttonSize = Metrics.buttonSize,
  iconSize = bookmarkButtonLargeIconSize,
}: Props) {
  const { cueAnchorRef } = useContext(BookmarkCueContext);
  const button = useRef<ViewInstance>(null);
  useEffect(() => {
    if (cueAnchorRef) cueAnchorRef.current = button.current;
  }, [cueAnchorRef]);
  return (
    <TouchableOpacity
      {...getAccessibilityAttributes(isBookmarked ? 'Remove bookmark' : 'Add bookmark', 'button')}
      ref={button}
      hitSlop={touchSlop(buttonSize)}
      onPress={() => {
        // Another button may have come since: the cue points at the one that was pressed.
        if (cueAnchorRef) cueAnchorRef.current = button.current;
        onPress?.();
      }}
      style={[styles.button, { width: buttonSize, height: buttonSize }]}
    >
      <SvgIcon
        name={isBookmarked ? 'BookmarkAdded' : 'BookmarkDefault'}
        fill={isBookmarked ? onColor : offColor}
        width={iconSize}
        height={iconSize}
      />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({ button: { alignItems: 'center', justifyContent: 'center' } });
