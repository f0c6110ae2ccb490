// An icon of the module. `npm run icons` writes their outlines; its list is app/design/icons/make/kitIcons.json.
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { toSheet } from '@/hmt/kit/style/styleProps';
import { Drawing } from '@/platform/ui/drawing';
import icons from './icons.json';

export type IconName = keyof typeof icons;

/** A color, or an animated one. */
export type IconFill = string | Animated.AnimatedInterpolation<string>;

export interface KitIconProps {
  name: IconName;
  width: number;
  height: number;
  fill: IconFill;
  opacity?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const viewBox = '0 0 512 512';

const AnimatedDrawing = Animated.createAnimatedComponent(Drawing);

/** Screen readers skip it: the control or text around it says what it means. */
export function KitIcon({ name, width, height, fill, opacity = 1, style, testID }: KitIconProps) {
  const shapes = [{ type: 'path' as const, d: icons[name] }];
  const canvas = { width, height, viewBox, shapes };
  return (
    <View style={[toSheet({ width, height, opacity }), style]} testID={testID}>
      {typeof fill === 'string' ? (
        <Drawing {...canvas} fill={fill} />
      ) : (
        <AnimatedDrawing {...canvas} fill={fill as unknown as string} />
      )}
    </View>
  );
}
