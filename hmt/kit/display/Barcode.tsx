// A scannable barcode, black on white in dark mode too.
import { PixelRatio } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { Drawing } from '@/platform/ui/drawing';
import { encodeCode128 } from './encodeCode128';

interface Props {
  value: string;
  width?: number;
}

const HEIGHT = 80;

/** Scanners need room beside the bars, ten times as wide as the thinnest one. */
const QUIET_ZONE = 10;

/** Renders nothing without a value, and only its text if it has characters that a barcode can't hold. */
export function Barcode({ value, width = 280 }: Props) {
  if (!value) return null;
  const code = encodeCode128(value);
  return (
    <Box alignSelf="center" backgroundColor={Color.white} center paddingVertical="sm" width={width}>
      {code && <Bars code={code} width={width} />}
      <KitText align="center" color={Color.black} paddingTop="xs" type="text10">
        {value}
      </KitText>
    </Box>
  );
}

function Bars({ code, width }: { code: string; width: number }) {
  // Bars of whole pixels have sharp edges.
  const pixels = Math.floor(PixelRatio.getPixelSizeForLayoutSize(width) / (code.length + 2 * QUIET_ZONE));
  const thinnest = Math.max(1, pixels) / PixelRatio.get();
  const bars = [...code.matchAll(/1+/g)].map(
    ({ 0: bar, index }) =>
      `M${index * thinnest},0h${bar.length * thinnest}v${HEIGHT}h${-bar.length * thinnest}z`,
  );
  return (
    <Drawing
      fill="black"
      height={HEIGHT}
      shapes={[{ type: 'path', d: bars.join('') }]}
      width={code.length * thinnest}
    />
  );
}
