import { Color } from '@/hmt/core/host/colors';
import { useTheme } from '@/hmt/core/host/theme';
import { Barcode } from '@/hmt/kit/display/Barcode';
import { Box } from '@/hmt/kit/primitives/Box';

/** A barcode as large as the screen allows, on a card that is white in dark mode too. Renders nothing without a value. */
export function BarcodeCard({ value }: { value: string }) {
  const { width } = useTheme().screen;
  if (!value) return null;
  return (
    <Box
      alignSelf="stretch"
      backgroundColor={Color.white}
      center
      elevation={2}
      paddingVertical="sm"
      borderRadius
    >
      <Barcode value={value} width={0.9 * width} />
    </Box>
  );
}
