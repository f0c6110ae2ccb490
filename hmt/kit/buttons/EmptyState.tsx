// Fills a list or a screen that has nothing to show.
import { type ComponentProps, memo, type ReactNode } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { useIsDarkMode } from '@/hmt/core/host/theme';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { TextButton } from '@/hmt/kit/press/TextButton';
import { Box } from '@/hmt/kit/primitives/Box';
import type { IconName } from '@/hmt/kit/primitives/KitIcon';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { noop } from '@/lib/noop';
import { CachedPicture } from '@/platform/ui/picture';
import type { PictureSource } from '@/platform/ui/picture/types';

interface Props extends ComponentProps<typeof Box> {
  title?: string;
  subtitle?: string;
  icon?: IconName;
  iconDiameter?: number;
  /** Shown if there is no icon. */
  image?: PictureSource;
  /** Takes only the room that it needs, instead of filling its parent. */
  inline?: boolean;
  actionText?: string;
  actionIcon?: IconName;
  actionIconDiameter?: number;
  actionOnPress?: () => void;
  actionPermitted?: boolean;
  /** Below the subtitle. */
  children?: ReactNode;
}

export const EmptyState = memo(function EmptyState({
  title = 'No Results',
  subtitle = '',
  icon,
  iconDiameter = 40,
  image,
  inline = false,
  actionText = '',
  actionIcon,
  actionIconDiameter = 16,
  actionOnPress = noop,
  actionPermitted = true,
  testID,
  children,
  ...box
}: Props) {
  const isDarkMode = useIsDarkMode();
  return (
    <Box center flex={!inline} padding="xxl" testID={testID} {...box}>
      {(icon || image) && (
        <Box
          backgroundColor={isDarkMode ? Color.cardBackground : Color.blackAlpha05}
          center
          circularDiameter={88}
          marginBottom="lg"
        >
          {icon ? (
            <IconButton
              diameter={iconDiameter}
              fill={isDarkMode ? Color.primaryText : Color.blackAlpha20}
              name={icon}
            />
          ) : (
            <CachedPicture resizeMode="contain" source={image} style={pictureStyle} />
          )}
        </Box>
      )}
      {title !== '' && (
        <KitText align="center" testID={testID && `${testID}Title`}>
          {title}
        </KitText>
      )}
      {subtitle !== '' && (
        <KitText
          align="center"
          color={Color.secondaryText}
          marginTop="sm"
          testID={testID && `${testID}Subtitle`}
          type="text10"
        >
          {subtitle}
        </KitText>
      )}
      {children}
      {actionPermitted && actionText !== '' && (
        <TextButton
          icon={actionIcon}
          iconDiameter={actionIconDiameter}
          marginTop
          onPress={actionOnPress}
          secondary
          text={actionText}
          textTransform="uppercase"
          textType="alt2"
        />
      )}
    </Box>
  );
});

const pictureStyle = { width: 40, height: 40 };
