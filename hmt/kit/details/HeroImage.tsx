// The picture at the top of a detail screen.
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTheme } from '@/hmt/core/host/theme';
import { useStatusBar } from '@/hmt/kit/feedback/useStatusBar';
import { Box } from '@/hmt/kit/primitives/Box';
import { Drawing } from '@/platform/ui/drawing';
import type { Shape } from '@/platform/ui/drawing/types';
import { CachedPicture } from '@/platform/ui/picture';

/** As high as a picture of 16:9 that fills the width. */
export const useHeroImageHeight = (): number => useTheme().screen.width * 0.5625;

interface Props {
  /** The URL. */
  image?: string;
  /** An opaque header lies over it, so the status bar keeps its own style. */
  isCovered?: boolean;
  onError?: () => void;
}

/** Renders nothing if the picture can't be loaded. */
export function HeroImage({ image = '', isCovered = false, onError }: Props) {
  const [failedImage, setFailedImage] = useState('');
  const height = useHeroImageHeight();
  const isShown = image !== '' && image !== failedImage;
  useStatusBar({ barStyle: isShown && !isCovered ? 'light-content' : undefined });
  if (!isShown) return null;
  return (
    <Box height={height} style={styles.frame}>
      <CachedPicture
        onError={() => {
          setFailedImage(image);
          onError?.();
        }}
        source={{ uri: image }}
        style={StyleSheet.absoluteFill}
      />
      <Box fullScreen>
        <Drawing
          height={height}
          shapes={[shade, { type: 'rect', width: SHADE_WIDTH, height, fill: 'url(#heroShade)' }]}
          width="100%"
        />
      </Box>
    </Box>
  );
}

/** Keeps the header's icons readable. */
const shade: Shape = {
  type: 'definitions',
  shapes: [
    {
      type: 'linearGradient',
      id: 'heroShade',
      x1: '0%',
      y1: '0%',
      x2: '0%',
      y2: '100%',
      shapes: [
        { type: 'stop', offset: '0%', stopColor: '#000000', stopOpacity: 0.8 },
        { type: 'stop', offset: '100%', stopColor: '#000000', stopOpacity: 0 },
      ],
    },
  ],
};

/** Wider than any screen; the rest is cut off. */
const SHADE_WIDTH = 5000;

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
