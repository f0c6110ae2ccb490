// Things to press inside a list: a finger that only starts to scroll leaves no flash on them.
import { TouchableHighlight as PlainHighlight, TouchableOpacity as PlainOpacity } from '@/platform/ui/touch';
import type { TouchableHighlightComponent, TouchableOpacityComponent } from '@/platform/ui/touch/types';

const delayPressIn = 50;

export const TouchableOpacity: TouchableOpacityComponent = props => (
  <PlainOpacity delayPressIn={delayPressIn} {...props} />
);

export const TouchableHighlight: TouchableHighlightComponent = props => (
  <PlainHighlight delayPressIn={delayPressIn} {...props} />
);
