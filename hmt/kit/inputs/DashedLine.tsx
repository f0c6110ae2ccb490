import { Box } from '@/hmt/kit/primitives/Box';
import { Drawing } from '@/platform/ui/drawing';

interface Props {
  color: string;
  thickness: number;
  marginTop?: number;
}

/** Wider than any screen; the rest is cut off. */
const LENGTH = 5000;

export const DashedLine = ({ color, thickness, marginTop }: Props) => (
  <Box height={thickness} marginTop={marginTop} style={clipped}>
    <Drawing
      height={thickness}
      shapes={[
        {
          type: 'path',
          d: `M0 ${thickness / 2}H${LENGTH}`,
          stroke: color,
          strokeWidth: thickness,
          strokeDasharray: '5 3',
        },
      ]}
      width="100%"
    />
  </Box>
);

const clipped = { overflow: 'hidden' } as const;
