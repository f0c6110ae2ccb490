// Web implementation: the browser keeps a focused input in sight itself.
import { ScrollView } from 'react-native';
import type { KeyboardAwareScrollComponent } from './types';

export const KeyboardAwareScroll: KeyboardAwareScrollComponent = props => (
  <ScrollView keyboardShouldPersistTaps="handled" {...props} />
);
