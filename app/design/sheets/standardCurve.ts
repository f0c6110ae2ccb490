import { Easing } from 'react-native';

/** A fast start that settles almost at once. */
export const STANDARD_CURVE = Easing.bezier(0.25, 0.99, 0.25, 0.99);
