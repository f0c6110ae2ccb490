// Whose text is in a field.
import type { Behaviour } from './checkBehaviours';

export const textFields: Behaviour[] = [
  {
    rule: 'A text that JavaScript sets only counts if it knows of all that has been typed.',
    files: {
      'react-native/React/Fabric/Mounting/ComponentViews/TextInput/RCTTextInputComponentView.mm':
        '796c5a19c1edcfa2',
      'react-native/ReactAndroid/src/main/java/com/facebook/react/views/textinput/ReactTextInputManager.kt':
        '208556caddb28000',
    },
  },
];
