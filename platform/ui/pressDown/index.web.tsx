// In a browser, a CSS transition: lists have many touchables, and an animated view takes longer to render.
import { useState } from 'react';
import type { ViewStyle } from 'react-native';
import { TouchableOpacity } from '@/platform/ui/touch';
import './pressDown.css';
import type { PressDownTouchableComponent } from './types';

export const PressDownTouchable: PressDownTouchableComponent = ({
  activeScale = 1,
  activeScaleX = 1,
  activeScaleY = 1,
  activeTranslateY = 0,
  onPressIn,
  onPressOut,
  style,
  ...touchable
}) => {
  const [isHeld, setIsHeld] = useState(false);
  const held: ViewStyle = {
    transform: [
      { translateY: activeTranslateY },
      { scaleX: activeScale * activeScaleX },
      { scaleY: activeScale * activeScaleY },
    ],
  };
  return (
    <TouchableOpacity
      {...touchable}
      {...pressDown}
      activeOpacity={1}
      onPressIn={event => {
        setIsHeld(true);
        onPressIn?.(event);
      }}
      onPressOut={event => {
        setIsHeld(false);
        onPressOut?.(event);
      }}
      style={isHeld ? [style, held] : style}
    />
  );
};

const pressDown: object = { dataSet: { pressDown: '' } };
