import { StyleSheet } from 'react-native';

/** For a view that fills its parent, or grows into it. */
export const flexStyles = StyleSheet.create({ flex1: { flex: 1 }, flexGrow1: { flexGrow: 1 } });
