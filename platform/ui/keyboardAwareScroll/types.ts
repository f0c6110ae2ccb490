import type { ComponentType, Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

/**
 * A scroll view that fills its parent and keeps the focused input above the keyboard. Its content gets taps while
 * the keyboard is shown.
 */
export type KeyboardAwareScrollComponent = ComponentType<ScrollViewProps & { ref?: Ref<ScrollView> }>;
