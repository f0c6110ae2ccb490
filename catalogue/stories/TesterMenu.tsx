/*
 * Registers three stories under one heading: the whole tester menu, its separate row kinds, and
 * the scanner for bundles. The menu story takes no props, while the rows are fed fixed values and
 * handlers made by `action`. Callbacks go to those handlers and nothing here stores what they
 * report, so a row's props stay as written, apart from the first color picker, whose value comes
 * from a knob.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { BundleDownloadScanner } from '@/app/settings/dev/bundles/BundleDownloadScanner';
import { MenuDialogInput, MenuInfoText, MenuSwitch } from '@/app/settings/dev/testerMenu/menuRows';
import { MenuColorPicker } from '@/app/settings/dev/testerMenu/settingOverrides';
import { TesterMenu } from '@/app/settings/dev/testerMenu/TesterMenu';
import { action } from '@/catalogue/engine/action';
import { color } from '@/catalogue/engine/knobs';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { CustomColors } from '@/catalogue/support/CustomColors';

/**
 * Shared by both switches, so the two differ in their title and in `isChanged` but not in value.
 */
const switched = { value: true, onValueChange: action('onValueChange') };
/**
 * Spread last into both color pickers, so a `subtitle` or `onChanged` written on a picker before
 * the spread would be overridden.
 */
const colored = { subtitle: 'ui.color.primary', onChanged: action('onChanged') };

const stories: StoryFunction = storiesOf =>
  storiesOf('Screens|Tester Menu')
    .add('Menu', () => <TesterMenu />)
    .add('Rows', () => (
      <ScrollView contentContainerStyle={styles.rows}>
        <MenuSwitch title="Dark Mode" subtitle="app.dark_mode.enabled" {...switched} />
        <MenuSwitch title="Changed" subtitle="app.dark_mode.enabled" isChanged {...switched} />
        <MenuColorPicker
          title="Primary Color"
          value={color('value', CustomColors.TENANT_GREEN)}
          enabled
          isChanged
          {...colored}
        />
        <MenuColorPicker
          title="Switched off"
          value="#000000"
          enabled={false}
          isChanged={false}
          {...colored}
        />
        <MenuDialogInput
          title="Override Bundle Version"
          description=""
          placeholder="1.0.0"
          onChangeText={action('onChangeText')}
        />
        <MenuInfoText title="Branch" description="shorter-sign-in" />
      </ScrollView>
    ))
    .add('Bundle scanner', () => <BundleDownloadScanner onGoBack={action('onGoBack')} />);

export default stories;

const styles = StyleSheet.create({ rows: { padding: 16 } });
