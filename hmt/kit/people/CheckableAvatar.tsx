// A picture with something in its place while it can't be shown, a check mark over it, and a badge at its corner.
import { type ReactNode, useState } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { useTheme } from '@/hmt/core/host/theme';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { Fade } from '@/hmt/kit/primitives/Fade';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { elevationTwoStyle } from '@/hmt/kit/style/elevation';
import type { TextType } from '@/hmt/kit/style/textStyles';
import { CachedPicture } from '@/platform/ui/picture';

export interface CheckableAvatarProps {
  /** The picture's URL. */
  image?: string | null;
  /** Shown without a picture: a text, such as initials, or an element. */
  fallback?: ReactNode;
  diameter?: number;
  variant?: 'rounded' | 'square';
  includeBorder?: boolean;
  /** Leave it out where nothing is ever checked. */
  isChecked?: boolean;
  /** At the lower right corner. */
  badge?: ReactNode;
  /** The picture's style. */
  style?: StyleProp<ImageStyle>;
  testID?: string;
}

export function CheckableAvatar({
  image,
  fallback,
  diameter = 128,
  variant = 'rounded',
  includeBorder = false,
  isChecked,
  badge,
  style,
  testID,
}: CheckableAvatarProps) {
  const { white } = useTheme().colors;
  // A list's rows are recycled, so another picture gets its own chance.
  const [failedImage, setFailedImage] = useState<string>();
  const borderRadius = variant === 'rounded' ? diameter / 2 : 0;
  return (
    <Box>
      {image && image !== failedImage ? (
        <CachedPicture
          onError={() => setFailedImage(image)}
          recyclingKey={image}
          source={{ uri: image }}
          style={[
            { width: diameter, height: diameter, borderRadius },
            elevationTwoStyle as ImageStyle,
            includeBorder && { borderWidth: 2, borderColor: white },
            style,
          ]}
          testID={testID}
        />
      ) : (
        <Fallback
          borderRadius={borderRadius}
          content={fallback}
          diameter={diameter}
          includeBorder={includeBorder}
          testID={testID}
        />
      )}
      {isChecked !== undefined && (
        <Fade
          center
          duration={isChecked ? 50 : 100}
          height={diameter}
          in={isChecked}
          position="absolute"
          width={diameter}
        >
          <Box
            backgroundColor={Color.primaryBackground}
            borderRadius={borderRadius}
            fullScreen
            opacity={0.88}
          />
          <IconButton diameter={diameter / 2} name="Check" />
        </Fade>
      )}
      {badge && (
        <Box bottom={0} position="absolute" right={0}>
          {badge}
        </Box>
      )}
    </Box>
  );
}

interface FallbackProps extends Required<Pick<CheckableAvatarProps, 'diameter' | 'includeBorder'>> {
  content: ReactNode;
  borderRadius: number;
  testID?: string;
}

function getTextType(diameter: number): TextType {
  if (diameter <= 24) return 'text12';
  return diameter <= 48 ? 'text7' : 'text2';
}

function Fallback({ content, diameter, borderRadius, includeBorder, testID }: FallbackProps) {
  const size = includeBorder ? diameter + 2 : diameter;
  return (
    <Box
      backgroundColor={Color.cardBackground}
      border
      borderColor={includeBorder ? Color.white : undefined}
      borderRadius={borderRadius}
      center
      height={size}
      style={styles.fallback}
      testID={testID}
      width={size}
    >
      {typeof content === 'string' ? (
        // A screen reader reads the name beside it.
        <KitText align="center" aria-hidden color={Color.secondaryText} type={getTextType(diameter)}>
          {content}
        </KitText>
      ) : (
        content
      )}
    </Box>
  );
}

const styles = StyleSheet.create({ fallback: { overflow: 'hidden' } });
