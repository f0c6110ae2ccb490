// Touchables for list rows. They delay the press feedback, so that starting to scroll doesn't highlight a
// row.
import { TouchableHighlight as PlainHighlight, TouchableOpacity as PlainOpacity } from '@/platform/ui/touch';
import type { TouchableHighlightComponent, TouchableOpacityComponent } from '@/platform/ui/touch/types';

const delayPressIn = 50;

export const TouchableOpacity: TouchableOpacityComponent = props => (
  <PlainOpacity delayPressIn={delayPressIn} {...props} />
);

export const TouchableHighlight: TouchableHighlightComponent = props => (
  <PlainHighlight delayPressIn={delayPressIn} {...props} />
);
