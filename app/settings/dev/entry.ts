// Registers the developer tools. This file is the app's only way to them: other builds have an empty module in its place.
import { getDevSettings, saveDevSettings } from '@/app/core/config/devSettings';
import { isCATBuild } from '@/app/core/config/environment';
import { featureFlags } from '@/app/core/config/flags';
import { type DevTools, registerDevTools } from '@/app/core/devTools';
import { DeviceUtil } from '@/platform/device';
import { runtime } from '@/platform/runtime';
import { reinstallBundleSaga } from './bundles/reinstallBundleSaga';
import { createInspector } from './inspector/devInspector';
import { TesterDrawer } from './testerMenu/TesterDrawer';

const getTesterMenuSwitch: DevTools['getTesterMenuSwitch'] = () => {
  if (DeviceUtil.os !== 'android') return undefined;
  const settings = getDevSettings();
  const isTesterMenuEnabled = !settings.isTesterMenuEnabled;
  return {
    label: isTesterMenuEnabled ? 'Enable Tester Menu' : 'Disable Tester Menu',
    onPress: () => void saveDevSettings({ ...settings, isTesterMenuEnabled }).then(runtime.restart),
  };
};

/** Other builds don't connect to it. */
const shouldInspect = isCATBuild() && getDevSettings().inspector.isEnabled;

registerDevTools({
  Drawer: getDevSettings().isTesterMenuEnabled ? TesterDrawer : undefined,
  feature: { sagas: featureFlags.REINSTALL_BUNDLE_SAGA() ? [reinstallBundleSaga] : [] },
  getTesterMenuSwitch,
  inspector: shouldInspect ? createInspector() : undefined,
});
