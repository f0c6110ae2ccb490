// Safe-area insets. react-native-safe-area-context also runs on the web, so all platforms use this file.
import { useContext } from 'react';
import {
  initialWindowMetrics,
  SafeAreaInsetsContext,
  SafeAreaProvider,
} from 'react-native-safe-area-context';
import type { SafeAreaSource as Source, UseSafeArea } from './types';

const nothing = { top: 0, right: 0, bottom: 0, left: 0 };

/** A browser tells its edges only after the first frame, and the app shall not wait for them. */
const firstMetrics = initialWindowMetrics ?? { insets: nothing, frame: { x: 0, y: 0, width: 0, height: 0 } };

export const SafeAreaSource: Source = ({ children }) => (
  <SafeAreaProvider initialMetrics={firstMetrics}>{children}</SafeAreaProvider>
);

export const useSafeArea: UseSafeArea = () => useContext(SafeAreaInsetsContext) ?? nothing;
