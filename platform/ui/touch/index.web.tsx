// Web implementation of the touchables: react-native-web ignores `hitSlop`, and the space bar activates only
// buttons.
import {
  TouchableHighlight as BaseHighlight,
  TouchableOpacity as BaseOpacity,
  type Insets,
  type TouchableOpacityProps,
  type ViewStyle,
} from 'react-native';
import './focusRing';
import './touch.css';
import type {
  RippleTouchableComponent,
  TouchableHighlightComponent,
  TouchableOpacityComponent,
} from './types';

type Props = Pick<TouchableOpacityProps, 'accessibilityRole' | 'disabled' | 'hitSlop' | 'onPress' | 'style'>;

interface KeyPress {
  key: string;
  preventDefault(): void;
}

const pressedBySpaceBar = ['checkbox', 'radio', 'switch', 'tab'];

function areaAround(hitSlop: number | Insets): string {
  const {
    top = 0,
    right = 0,
    bottom = 0,
    left = 0,
  } = typeof hitSlop === 'number'
    ? { top: hitSlop, right: hitSlop, bottom: hitSlop, left: hitSlop }
    : hitSlop;
  return [top, right, bottom, left].map(length => `${-length}px`).join(' ');
}

/** What react-native-web needs besides the props that it shares with the phone. */
function forBrowser({ accessibilityRole, disabled, hitSlop, onPress, style }: Props) {
  return {
    ...(hitSlop && {
      dataSet: { hitSlop: '' },
      style: [style, { '--hit-slop': areaAround(hitSlop) } as ViewStyle],
    }),
    ...(pressedBySpaceBar.includes(accessibilityRole ?? '') && {
      onKeyDownCapture(event: KeyPress) {
        if (event.key !== ' ') return;
        event.preventDefault();
        if (!disabled) onPress?.(event as never);
      },
    }),
  };
}

export const TouchableOpacity: TouchableOpacityComponent = props => (
  <BaseOpacity {...props} {...forBrowser(props)} />
);

export const TouchableHighlight: TouchableHighlightComponent = props => (
  <BaseHighlight {...props} {...forBrowser(props)} />
);

export const RippleTouchable: RippleTouchableComponent = TouchableOpacity;
