// Web implementation of the touchables: react-native-web ignores `hitSlop`, and the space bar activates only
// buttons.
import type { ComponentProps } from 'react';
import {
  TouchableHighlight as BaseHighlight,
  TouchableOpacity as BaseOpacity,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import './doubleClick';
import './focusRing';
import './touch.css';
import { insetsOf } from './insetsOf';
import type {
  MinTouchSize,
  RippleTouchableComponent,
  TouchableHighlightComponent,
  TouchableOpacityComponent,
} from './types';

type Props = MinTouchSize &
  Pick<
    ComponentProps<TouchableOpacityComponent>,
    'accessibilityRole' | 'disabled' | 'hitSlop' | 'onPress' | 'style'
  > & {
    dataSet?: object;
  };

interface KeyPress {
  key: string;
  preventDefault(): void;
}

const pressedBySpaceBar = ['checkbox', 'radio', 'switch', 'tab'];

/** The area's distance from the element's sides, in CSS. Percentages are of the element's own size. */
function areaAround(hitSlop: Props['hitSlop'], minTouchSize: number): string {
  const { top, right, bottom, left } = insetsOf(hitSlop);
  return [top, right, bottom, left]
    .map(length => (minTouchSize ? `min(${-length}px, 50% - ${minTouchSize / 2}px)` : `${-length}px`))
    .join(' ');
}

const areaStyles = new Map<string, ViewStyle>();

/** As a style sheet it becomes a class name once. There are only a few areas. */
function getAreaStyle(area: string): ViewStyle {
  if (!areaStyles.has(area)) {
    areaStyles.set(area, StyleSheet.create({ own: { '--hit-slop': area } as ViewStyle }).own);
  }
  return areaStyles.get(area)!;
}

/** What react-native-web needs besides the props that it shares with the phone. */
function forBrowser({
  accessibilityRole,
  dataSet,
  disabled,
  hitSlop,
  minTouchSize = 0,
  onPress,
  style,
}: Props) {
  return {
    ...((hitSlop || minTouchSize > 0) && {
      dataSet: { ...dataSet, hitSlop: '' },
      style: [style, getAreaStyle(areaAround(hitSlop, minTouchSize))],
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
