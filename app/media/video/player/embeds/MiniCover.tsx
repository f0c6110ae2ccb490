// The darkened thumbnail that the mini player shows in place of a YouTube or Vimeo video.
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { Colors } from '@/app/design/tokens/colors';
import { CachedPicture } from '@/platform/ui/picture';

interface Props {
  thumbnail?: string | null;
  /** How much of the thumbnail shows through the black. */
  brightness: number;
}

export function MiniCover({ thumbnail, brightness }: Props) {
  const icon = featureFlags.YOUTUBE_VIMEO_INLINE_PLAYER_PLS()
    ? ({ name: 'Enlarge', size: 36, left: 40, top: 20 } as const)
    : ({ name: 'EnlargeLegacy', size: 24, left: 64, top: 32 } as const);
  return (
    <View style={styles.cover}>
      {!!thumbnail && <CachedPicture source={{ uri: thumbnail }} style={{ flex: 1, opacity: brightness }} />}
      <View style={{ position: 'absolute', left: icon.left, top: icon.top }}>
        <SvgIcon name={icon.name} width={icon.size} height={icon.size} fill={Colors.WHITE} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ cover: { ...StyleSheet.absoluteFill, backgroundColor: Colors.BLACK } });
