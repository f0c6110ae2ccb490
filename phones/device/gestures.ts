// Gesture handlers of react-native-gesture-handler. Nobody swipes, so they only have to be accepted.
import type { Subject } from '@/phones/types';

export const gestures: Subject = () => ({
  reactNative: {
    RNGestureHandlerModule: {
      createGestureHandler() {},
      attachGestureHandler() {},
      setGestureHandlerConfig() {},
      updateGestureHandlerConfig() {},
      configureRelations() {},
      dropGestureHandler() {},
      flushOperations() {},
      installUIRuntimeBindings: () => true,
    },
  },
});
