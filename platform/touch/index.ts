import { TouchableHighlight as ToolkitHighlight, TouchableOpacity as ToolkitOpacity } from 'react-native';
import type { TouchableHighlightComponent, TouchableOpacityComponent } from './types';

export const TouchableOpacity: TouchableOpacityComponent = ToolkitOpacity;
export const TouchableHighlight: TouchableHighlightComponent = ToolkitHighlight;
