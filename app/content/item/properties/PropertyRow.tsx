// The frame of a property row: a press runs the property's action, and a long press offers to copy its text.
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { takeAction } from '@/app/content/actions/takeAction';
import { Colors } from '@/app/design/tokens/colors';
import { useKeyboardVisible } from '@/platform/keyboard/useKeyboardVisible';
import { TouchableHighlight, TouchableOpacity } from '@/platform/ui/touch';
import { PropertyHeader, type PropertyHeaderProps } from './PropertyHeader';
import type { PropertyProps } from './propertyProps';

export interface PropertyRowProps extends PropertyProps, Omit<PropertyHeaderProps, keyof OwnData> {
  disabled?: boolean;
  /** Only for a row that takes no press. */
  containerStyle?: StyleProp<ViewStyle>;
  /** Runs in place of the handler of the property's action. */
  defaultAction?(): void;
  /** Runs before the action. */
  onPress?(): void;
}

type OwnData = Pick<PropertyProps, 'header' | 'icon' | 'type' | 'actions' | 'settings'>;

export const PropertyRow = (props: PropertyRowProps) =>
  props.actions && !props.disabled ? <ActionRow {...props} /> : <StaticRow {...props} />;

const copyActions = [{ name: 'longpress', label: 'Copy' }];

function ActionRow(props: PropertyRowProps) {
  const { onPress, defaultAction, actionLookup, actions } = props;
  const copy = () => props.propertyToClipboard(props);
  const press = () =>
    takeAction(props, 'Property List', () => {
      if (typeof onPress === 'function') onPress();
      if (typeof defaultAction === 'function') defaultAction();
      else actionLookup(actions)(props);
    });
  return (
    <TouchableHighlight
      accessibilityRole="button"
      accessibilityActions={copyActions}
      onAccessibilityAction={copy}
      underlayColor={Colors.BLACK_ALPHA_20}
      onPress={press}
      onLongPress={copy}
    >
      <View>
        <PropertyHeader {...props} />
      </View>
    </TouchableHighlight>
  );
}

/** Not an accessibility element itself, so that screen readers reach the texts and inputs inside it. */
function StaticRow(props: PropertyRowProps) {
  const [isKeyboardVisible, dismissKeyboard] = useKeyboardVisible();
  return (
    <TouchableOpacity
      activeOpacity={1}
      accessible={false}
      focusable={false}
      style={[styles.static, props.containerStyle]}
      onPress={() => isKeyboardVisible && dismissKeyboard()}
      onLongPress={() => props.propertyToClipboard(props)}
    >
      <PropertyHeader {...props} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({ static: { cursor: 'auto', outlineWidth: 0 } });
