// The header of the "detail-full" templates: a wide picture with the title on it, below it, or left out.
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { Colors } from '@/app/design/tokens/colors';
import { GradientOverlay } from './GradientOverlay';
import { getHeaderImageProps, type PictureHeaderProps } from './headerProps';
import { ImageItemHeader } from './ImageItemHeader';
import { ItemHeaderTitle } from './ItemHeaderTitle';

interface Props extends PictureHeaderProps {
  /** The template's id. */
  type: string;
}

export function DetailFullItemHeader(props: Props) {
  const isTitleBelow = props.type.includes('no-overlay');
  const isTitleOverlaid = !isTitleBelow && !props.type.includes('no-label');
  return (
    <View>
      <ImageItemHeader {...getHeaderImageProps(props)}>
        {isTitleOverlaid && (
          <GradientOverlay>
            <ItemHeaderTitle
              {...props}
              numberOfLines={featureFlags.SEC_SCREENS_3_PLS() ? 2 : undefined}
              containerStyle={styles.overlay}
              titleStyle={styles.overlayTitle}
              subtitleStyle={styles.overlaySubtitle}
            />
          </GradientOverlay>
        )}
      </ImageItemHeader>
      {isTitleBelow ? <ItemHeaderTitle {...props} /> : <View style={styles.spacer} />}
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: { paddingBottom: 0 },
  overlayTitle: { color: Colors.WHITE },
  overlaySubtitle: { color: Colors.GREY_LIGHT_100 },
  spacer: { height: 20 },
});
