// Stories of the settings: the screen itself, the church list and the two screens with facts about the app.
import { StyleSheet, View } from 'react-native';
import { ChurchList } from '@/app/settings/churches/ChurchList';
import { DiagnosticsView } from '@/app/settings/diagnostics/DiagnosticsView';
import { GeneralSettingsView } from '@/app/settings/general/GeneralSettingsView';
import { SettingsView, type SettingsViewProps } from '@/app/settings/screen/SettingsView';
import type { Tenant } from '@/app/tenant/record';
import { action } from '@/catalogue/engine/action';
import { boolean } from '@/catalogue/engine/knobs';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { churchSettingsFixture } from '@/catalogue/fixtures/churchSettings';
import { pictureUrl } from '@/catalogue/fixtures/pictureUrl';
import { CustomColors } from '@/catalogue/support/CustomColors';

const variants: Record<string, Partial<SettingsViewProps>> = {
  '': {},
  ' offline': { networkStatus: false },
  ' signed in': { signedIn: true, userName: 'Hannah Marsh' },
  ' profile disabled': { profileEnabled: false },
};

const builds: Record<string, Partial<SettingsViewProps>> = {
  Consolidated: { disconnectTenant: action('Disconnect tenant') },
  Standalone: { isMultiTenant: false, tenantName: null, disconnectTenant: null },
};

/** In the order of their names. */
const churches = ['grace', 'lighthouse', 'meadow'].map(
  keyword =>
    ({
      tenantId: keyword,
      name: `${keyword[0]!.toUpperCase()}${keyword.slice(1)} Church`,
      brandmarkUrl: pictureUrl(`${keyword}/icon.png`),
    }) as Tenant,
);

const color = CustomColors.TENANT_GREEN;

const facts = [
  { header: 'Device UUID', text: '6f1c2a3e-8a54-4b1e-9a53-2f0f4d1f7c11' },
  { header: 'Device Details', text: 'Android 33' },
  { header: 'Notifications', text: 'Available' },
  { header: 'Bundle Version', text: '1.0.0 (update to 1.0.1 available on restart)' },
  { header: 'Location Services', text: 'Unavailable' },
];

const versions = [
  { label: 'App Version: ', value: '1.0.0' },
  { label: 'Db Version: ', value: '...' },
];

const stories: StoryFunction = storiesOf => {
  for (const [build, ofBuild] of Object.entries(builds)) {
    for (const [variant, ofVariant] of Object.entries(variants)) {
      storiesOf('Screens|Settings').add(build + variant, () => (
        <SettingsView
          {...churchSettingsFixture}
          {...ofBuild}
          {...ofVariant}
          showPushCategories={boolean('Show Push Categories', true)}
          showCampusSelector={boolean('Show Campus Selector', true)}
        />
      ));
    }
  }
  storiesOf('Look|Churches').add('Church list', () => (
    <View style={styles.screen}>
      <ChurchList
        churches={churches}
        currentId="lighthouse"
        color={color}
        switchTo={action('switchTo')}
        remove={async church => action('remove')(church.name)}
      />
    </View>
  ));
  storiesOf('Look|App facts')
    .add('About this app', () => (
      <View style={styles.screen}>
        <DiagnosticsView
          rows={facts}
          copyRow={action('copyRow')}
          copyAll={action('copyAll')}
          testerMenuSwitch={{ label: 'Disable Tester Menu', onPress: action('testerMenu') }}
        />
      </View>
    ))
    .add('General settings', () => (
      <View style={styles.screen}>
        <GeneralSettingsView
          color={color}
          keepAwake={boolean('keepAwake', true)}
          toggleKeepAwake={action('toggleKeepAwake')}
          rows={versions}
          copyRow={action('copyRow')}
          copyAll={action('copyAll')}
        />
      </View>
    ));
};

const styles = StyleSheet.create({ screen: { height: 480 } });

export default stories;
