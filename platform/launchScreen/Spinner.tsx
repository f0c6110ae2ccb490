import { ActivityIndicator, StyleSheet } from 'react-native';

/** In the middle of the launch screen, as long as it is rendered. */
export const Spinner = () => (
  <ActivityIndicator
    size="large"
    color="white"
    accessibilityLabel="Loading"
    style={StyleSheet.absoluteFill}
  />
);
