// The header that served every template before the reskin. Only its stories show it; under the reskin it
// renders the picture alone.
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { GradientOverlay } from '@/app/content/item/headers/GradientOverlay';
import { HeaderPicture } from '@/app/content/item/headers/HeaderPicture';
import type { HeaderImageProps, TitleProps } from '@/app/content/item/headers/headerProps';
import { ImageItemHeader } from '@/app/content/item/headers/ImageItemHeader';
import { getSeparatorColor } from '@/app/design/church/colors';
import { Icon } from '@/app/design/icons/Icon';
import { ReskinContext } from '@/app/design/icons/ReskinContext';
import { Colors } from '@/app/design/tokens/colors';
import { Text } from '@/platform/ui/text';

export interface LegacyItemHeaderProps extends HeaderImageProps, Omit<TitleProps, 'numberOfLines'> {
  /** The template's id. */
  type: string;
  messageGroups?: string;
}

export function LegacyItemHeader({
  type,
  title,
  subtitle,
  messageGroups,
  ...picture
}: LegacyItemHeaderProps) {
  const { isReskinEnabled } = useContext(ReskinContext);
  if (!title) return null;

  if (type.includes('detail-full')) {
    const isOverlaid = !type.includes('no-overlay') && !type.includes('no-label');
    return (
      <View>
        <ImageItemHeader {...picture}>
          {!isReskinEnabled && isOverlaid && (
            <GradientOverlay>
              <Caption title={title} subtitle={subtitle} titleLines={2} isOnPicture />
            </GradientOverlay>
          )}
        </ImageItemHeader>
        {!isReskinEnabled && type.includes('no-overlay') && (
          <Caption title={title} subtitle={subtitle} titleLines={2} />
        )}
      </View>
    );
  }

  const titleLines = type === 'detail-message' ? 7 : subtitle ? 2 : 3;
  return (
    <View
      style={[
        styles.row,
        !isReskinEnabled && { borderBottomWidth: 1, borderColor: getSeparatorColor(picture.settings) },
      ]}
    >
      {type === 'detail-square' && (
        <HeaderPicture {...picture} format="sqr" placeholderHeight={130} style={styles.square} />
      )}
      {!isReskinEnabled && (
        <Caption title={title} subtitle={subtitle} titleLines={titleLines} groups={messageGroups} />
      )}
    </View>
  );
}

interface CaptionProps extends Omit<TitleProps, 'numberOfLines'> {
  titleLines: number;
  groups?: string;
  isOnPicture?: boolean;
}

const Caption = ({ title, subtitle, titleLines, groups, isOnPicture }: CaptionProps) => (
  <View style={styles.caption}>
    {!!groups && (
      <View style={styles.groups}>
        <Icon name="tag-1" size={14} style={styles.subtitle} />
        <Text style={styles.subtitle}>{groups}</Text>
      </View>
    )}
    <Text numberOfLines={titleLines} style={[styles.title, isOnPicture && styles.onPicture]}>
      {title}
    </Text>
    {!!subtitle && (
      <Text numberOfLines={2} style={[styles.subtitle, isOnPicture && styles.onPicture]}>
        {subtitle}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  square: { width: 100, height: 100, margin: 15 },
  caption: { flexShrink: 1, padding: 15 },
  groups: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { fontSize: 22, color: Colors.BLACK },
  subtitle: { fontSize: 17, color: Colors.GREY_DARK_200 },
  onPicture: { color: Colors.WHITE },
});
