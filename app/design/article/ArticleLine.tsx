import { StyleSheet, View } from 'react-native';

/** A rule between two parts of a text. */
export const ArticleLine = ({ color }: { color?: string }) => (
  <View style={[styles.line, !!color && { borderBottomColor: color }]} />
);

const styles = StyleSheet.create({ line: { marginBottom: 20, borderBottomWidth: 2 } });
