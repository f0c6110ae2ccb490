// What the stack of screens gets in a browser when it asks for the whole toolkit: all that it uses of it.
export { InteractionManager } from 'react-native';
