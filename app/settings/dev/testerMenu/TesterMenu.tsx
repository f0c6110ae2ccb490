// The tester menu. Flags and developer settings are edited in a working copy, which counts from the next start on.
import { useContext, useState } from 'react';
import { View } from 'react-native';
import { ReactReduxContext } from 'react-redux';
import { type DevSettings, getDevSettings, saveDevSettings } from '@/app/core/config/devSettings';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { BundleDownloadScanner } from '@/app/settings/dev/bundles/BundleDownloadScanner';
import { ChainedError } from '@/lib/errors/chainedError';
import { runtime } from '@/platform/runtime';
import { KeyboardAwareScroll } from '@/platform/ui/keyboardAwareScroll';
import { useSafeArea } from '@/platform/ui/safeArea';
import { BundleSection } from './BundleSection';
import { askToClearData } from './clearData';
import { FeatureFlagsSection } from './FeatureFlagsSection';
import { CollapsibleSection, MenuButton, MenuSwitch, MenuTextInput, SectionTitle } from './menuRows';
import { SettingsOverridesSection } from './settingOverrides';
import { testerMenuStyles } from './testerMenuStyles';

export function TesterMenu() {
  const styles = useThemedStyles(testerMenuStyles);
  const { top, bottom } = useSafeArea();
  const hasStore = useContext(ReactReduxContext) !== null;
  const [settings, setSettings] = useState(getDevSettings);
  const [isScanning, setIsScanning] = useState(false);
  const [shouldCrash, setShouldCrash] = useState(false);
  if (shouldCrash) throw createTestError('Test: Crashed during rendering');

  const change = (part: Partial<DevSettings>) => setSettings({ ...settings, ...part });
  const { inspector } = settings;
  const changeInspector = (part: DevSettings['inspector']) =>
    change({ inspector: { ...inspector, ...part } });

  return (
    <View style={[styles.menu, { paddingTop: top }]}>
      <KeyboardAwareScroll contentContainerStyle={styles.sections}>
        {hasStore && (
          <CollapsibleSection title="Settings Overrides">
            <SettingsOverridesSection />
          </CollapsibleSection>
        )}
        <CollapsibleSection title="Feature Flags">
          <FeatureFlagsSection
            overrides={settings.featureFlagOverrides}
            onChange={featureFlagOverrides => change({ featureFlagOverrides })}
          />
        </CollapsibleSection>
        <CollapsibleSection title="Script Bundle">
          <BundleSection settings={settings} onScan={() => setIsScanning(true)} />
        </CollapsibleSection>
        <CollapsibleSection title="Inspector">
          <MenuSwitch
            title="Enabled"
            value={Boolean(inspector.isEnabled)}
            onValueChange={isEnabled => changeInspector({ isEnabled })}
          />
          <MenuTextInput
            title="Host IP"
            description={inspector.host ?? ''}
            placeholder="127.0.0.1"
            onChangeText={host => changeInspector({ host })}
          />
          <MenuSwitch
            title="Preserve Log on Restart"
            value={Boolean(inspector.isPreservingLog)}
            onValueChange={isPreservingLog => changeInspector({ isPreservingLog })}
          />
          <MenuSwitch
            title="Logging Navigation"
            value={Boolean(inspector.isLoggingNavigation)}
            onValueChange={isLoggingNavigation => changeInspector({ isLoggingNavigation })}
          />
          <MenuSwitch
            title="Logging Analytics"
            value={Boolean(inspector.isLoggingAnalytics)}
            onValueChange={isLoggingAnalytics => changeInspector({ isLoggingAnalytics })}
          />
        </CollapsibleSection>
        <SectionTitle title="Sagas" />
        <MenuSwitch
          title="Disable Breadcrumb"
          value={settings.isSagaBreadcrumbDisabled}
          onValueChange={isSagaBreadcrumbDisabled => change({ isSagaBreadcrumbDisabled })}
        />
        <SectionTitle title="Integration Testing" />
        <MenuSwitch
          title="Show HMT debugging screen"
          value={settings.isHMTDebugScreenEnabled}
          onValueChange={isHMTDebugScreenEnabled => change({ isHMTDebugScreenEnabled })}
        />
        <SectionTitle title="Catalogue" />
        <MenuSwitch
          title="Enabled"
          value={settings.isCatalogueEnabled}
          onValueChange={isCatalogueEnabled => change({ isCatalogueEnabled })}
        />
        <SectionTitle title="Storage" />
        <MenuButton title="Clear Data" action={askToClearData} />
        <SectionTitle title="Simulations" />
        <MenuButton title="Crash during rendering" action={() => setShouldCrash(true)} />
        <MenuButton
          title="Crash in event handler"
          action={() => {
            throw createTestError('Test: Crashed in event handler');
          }}
        />
      </KeyboardAwareScroll>
      <View style={[styles.footer, { paddingBottom: bottom }]}>
        <MenuButton
          title="Apply & Restart"
          action={() => void saveDevSettings(settings).then(runtime.restart)}
        />
      </View>
      {isScanning && <BundleDownloadScanner onGoBack={() => setIsScanning(false)} />}
    </View>
  );
}

/** An error that carries what the error screen shows of one. */
function createTestError(message: string): Error {
  const errorUIValues = { 'Error String': 'abc', 'Error Number': 123, 'Error Boolean': true };
  const info = { module: 'check-in', errorUIValues };
  return new ChainedError({ cause: new Error(message), info }, message);
}
