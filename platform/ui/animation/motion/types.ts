/** Config to spread into every animation: `Animated.timing(value, { toValue, duration, ...motion })`. */
export interface Motion {
  /** Runs the animation off the JS thread. Supports only opacity and transforms. */
  useNativeDriver: boolean;
}
