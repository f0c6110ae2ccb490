// The frame of a property row: a press runs the property's action, and a long press offers to copy its text.
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { takeAction } from '@/app/content/actions/takeAction';
import { Colors } from '@/app/design/tokens/colors';
import { useKeyboardVisible } from '@/platform/keyboard/useKeyboardVisible';
import { TouchableHighlight, TouchableOpacity } from '@/platform/ui/touch';
import { PropertyHeader, type PropertyHeaderProps } from './PropertyHeader';
import { toActionRecord } from './propertyData';
import type { PropertyProps } from './propertyProps';

export interface PropertyRowProps extends PropertyProps, Omit<PropertyHeaderProps, keyof OwnData> {
  disabled?: boolean;
  /** Only for a row that takes no press. */
  containerStyle?: StyleProp<ViewStyle>;
  /** Runs in place of the handler of the property's action. */
  defaultAction?(): void;
}

type OwnData = Pick<PropertyProps, 'header' | 'icon' | 'type' | 'actions' | 'fields' | 'settings'>;

export const PropertyRow = (props: PropertyRowProps) =>
  props.actions && !props.disabled ? <ActionRow {...props} /> : <StaticRow {...props} />;

const copyActions = [{ name: 'longpress', label: 'Copy' }];

function ActionRow(props: PropertyRowProps) {
  const copy = () => props.propertyToClipboard(toActionRecord(props));
  return (
    <TouchableHighlight
      accessibilityRole="button"
      accessibilityActions={copyActions}
      onAccessibilityAction={copy}
      underlayColor={Colors.BLACK_ALPHA_20}
      onPress={() => takeAction(toActionRecord(props), 'Property List', props.defaultAction)}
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
      onLongPress={() => props.propertyToClipboard(toActionRecord(props))}
    >
      <PropertyHeader {...props} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({ static: { cursor: 'auto', outlineWidth: 0 } });
