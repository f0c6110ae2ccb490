import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { Text } from 'react-native';

document.getElementById('spinner')?.remove();
registerRootComponent(() => createElement(Text, null, 'Empty page'));
