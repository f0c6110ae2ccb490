// Rows that override one of the church's settings, at once and until the next restart.
import { useState } from 'react';
import { View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { Settings } from '@/app/design/church/settings';
import {
  getSettings,
  removeSettingOverride,
  resetSettingOverrides,
  setSettingOverride,
} from '@/app/design/church/settingsSlice';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { readColor } from '@/app/design/tokens/colorMath';
import { Colors } from '@/app/design/tokens/colors';
import { ColorPickerModal } from '@/app/settings/dev/colorPicker/ColorPickerModal';
import { TouchableOpacity } from '@/platform/ui/touch';
import { MenuButton, MenuSwitch } from './menuRows';
import { testerMenuStyles } from './testerMenuStyles';

interface ColorProps {
  title: string;
  subtitle: string;
  value: string;
  enabled: boolean;
  isChanged: boolean;
  /**
   * Both parts travel together in each report: the switch sends its new state with the current
   * color, the picker sends its new color with the current state. The receiver can therefore
   * compare or store the pair without looking up the other half.
   */
  onChanged(enabled: boolean, color: string): void;
}

/**
 * Keeps just the open state of the picker; the color and the switch come from the props, so a
 * choice shows once the parent passes it back. The swatch is rendered while the row is enabled, so
 * the picker can't be opened from a row that is off.
 */
export function MenuColorPicker({ title, subtitle, value, enabled, isChanged, onChanged }: ColorProps) {
  const styles = useThemedStyles(testerMenuStyles);
  const [isPicking, setIsPicking] = useState(false);
  const pick = (color: string) => {
    setIsPicking(false);
    onChanged(enabled, color);
  };
  return (
    <MenuSwitch
      title={title}
      subtitle={subtitle}
      isChanged={isChanged}
      value={enabled}
      onValueChange={isOn => onChanged(isOn, value)}
    >
      {enabled && (
        <TouchableOpacity
          accessibilityLabel={`${title}: ${value}`}
          accessibilityRole="button"
          onPress={() => setIsPicking(true)}
          style={styles.swatch}
        >
          <View style={[styles.color, { backgroundColor: readColor(value) }]} />
        </TouchableOpacity>
      )}
      <ColorPickerModal
        isVisible={isPicking}
        initialColor={value}
        onCancel={() => setIsPicking(false)}
        onPickedColor={pick}
      />
    </MenuSwitch>
  );
}

interface OverrideProps {
  title: string;
  /** The setting's key. */
  setting: string;
}

/** The church's own settings, without overrides, and those in force. */
function useBothSettings() {
  const current = useAppSelector(getSettings);
  // A new object on each render, so compare the values read from it and not the object itself.
  return { own: new Settings(current.getAllRaw()), current };
}

/**
 * A color setting has two parts, whether it is enabled and its value, and an override stores both.
 * When the reported pair equals the church's own, the override is removed instead of stored. With
 * an own pair of on and #336699, switching off stores (#336699, off), and switching on again
 * removes the entry.
 */
export function ColorSettingOverride({ title, setting }: OverrideProps) {
  const dispatch = useAppDispatch();
  const { own, current } = useBothSettings();
  const isOwnEnabled = own.getEnabled(setting);
  const isEnabled = current.getEnabled(setting);
  const ownValue = own.get(setting);
  // Stays raw for the comparison with the own value; the fallback to blue is applied for the row
  // alone. A setting without a color thus shows blue, and switching it on stores that blue as the
  // override. While the setting is off, a differing color does not mark the row as changed.
  const value = current.get(setting);
  return (
    <MenuColorPicker
      title={title}
      subtitle={setting}
      value={value ? String(value) : Colors.BLUE}
      enabled={isEnabled}
      isChanged={isOwnEnabled !== isEnabled || (isEnabled && ownValue !== value)}
      onChanged={(isOn, color) =>
        dispatch(
          isOn === isOwnEnabled && color === ownValue
            ? removeSettingOverride(setting)
            : setSettingOverride(setting, color, isOn),
        )
      }
    />
  );
}

/**
 * Here the state of the switch is the value itself, so the override passes true as its last
 * argument even when the switch goes off. A missing value counts as false. Going back to the own
 * value removes the override: with an own value of true, off stores false and on deletes it.
 */
export function BooleanSettingOverride({ title, setting }: OverrideProps) {
  const dispatch = useAppDispatch();
  const { own, current } = useBothSettings();
  const ownValue = Boolean(own.get(setting));
  const value = Boolean(current.get(setting));
  return (
    <MenuSwitch
      title={title}
      subtitle={setting}
      value={value}
      isChanged={ownValue !== value}
      onValueChange={isOn =>
        dispatch(isOn === ownValue ? removeSettingOverride(setting) : setSettingOverride(setting, isOn, true))
      }
    />
  );
}

/**
 * The rows share nothing but the store: each gets a key, reads its own state and dispatches for
 * that key. The last row clears the overrides in a single action, and the rows then show the
 * church's values again.
 */
export function SettingsOverridesSection() {
  const dispatch = useAppDispatch();
  return (
    <>
      <BooleanSettingOverride title="Dark Mode" setting="app.dark_mode.enabled" />
      <ColorSettingOverride title="Primary Color" setting="ui.color.primary" />
      <ColorSettingOverride title="Dark Mode Primary Color" setting="ui.color.primary.dark" />
      <ColorSettingOverride title="Navigation Bar Tint Color" setting="ui.titlebar.font.color" />
      <ColorSettingOverride
        title="Dark Mode Navigation Bar Tint Color"
        setting="ui.titlebar.font.color.dark"
      />
      <ColorSettingOverride title="Navigation Bar Background" setting="ui.titlebar.color" />
      <ColorSettingOverride title="Tab Bar Active Tint Color" setting="ui.color.tab.tint" />
      <ColorSettingOverride title="Dark Mode Tab Bar Active Tint Color" setting="ui.color.tab.tint.dark" />
      <ColorSettingOverride title="Tab Bar Inactive Tint Color" setting="ui.color.tab.inactive" />
      <ColorSettingOverride title="Tab Bar Background Color" setting="ui.color.tab" />
      <BooleanSettingOverride title="Giving Statements" setting="app.profile.my_giving.statements.enabled" />
      <MenuButton title="Reset all settings" action={() => dispatch(resetSettingOverrides())} />
    </>
  );
}
