/** Config to spread into every animation: `Animated.timing(value, { toValue, duration, ...motion })`. */
export interface Motion {
  /** Beside the script's thread, where only opacity and transforms can be moved. */
  useNativeDriver: boolean;
}
