/*
 * Turns a numeric `elevation` into one of two box shadows: nothing at 0 or below, the light one up
 * to and including 1, the deeper one above that.
 */
import type { ViewStyle } from 'react-native';
import { buildStyleProps } from './styleProps';

const elevationOneStyle: ViewStyle = { boxShadow: '0px 1px 3px rgba(0, 0, 0, 0.12)' };
export const elevationTwoStyle: ViewStyle = { boxShadow: '0px 3px 10px rgba(0, 0, 0, 0.16)' };

export interface ElevationProps {
  /** The depth of the shadow; 0 is none. */
  elevation?: number;
}

export const elevationStyleProps = buildStyleProps<ElevationProps>(({ elevation = 0, ...extraProps }) => ({
  styles: elevation > 0 ? (elevation > 1 ? elevationTwoStyle : elevationOneStyle) : {},
  extraProps,
}));
