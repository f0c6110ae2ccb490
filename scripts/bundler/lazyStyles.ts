// Lets react-native-web compile a style when it is first rendered. Otherwise every `StyleSheet.create` of the start-up
// bundle inserts its CSS rules while the bundle is evaluated, most of them for components that aren't shown yet.
import type { Plugin } from 'rolldown';
import { replaceText } from './replaceText';

const file = /react-native-web.dist.exports.StyleSheet.index\.js$/;

export const lazyStyles = (): Plugin[] => [
  replaceText(
    file,
    'compiledStyles = compileAndInsertAtomic(styleObj);',
    'compiledStyles = () => compileAndInsertAtomic(styleObj);',
  ),
  replaceText(
    file,
    'var compiledStyle = staticStyleMap.get(style);',
    `var compiledStyle = staticStyleMap.get(style);
      if (typeof compiledStyle === 'function') {
        compiledStyle = compiledStyle();
        staticStyleMap.set(style, compiledStyle);
      }`,
  ),
];
