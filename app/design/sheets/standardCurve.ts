import { Easing } from 'react-native';

/** Easing curve with a fast start and a quick settle. */
export const STANDARD_CURVE = Easing.bezier(0.25, 0.99, 0.25, 0.99);
