// Test setup: the app's store with Lighthouse as its church, on the demo server and an empty database.
import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { thunkServices } from '@/app/core/store/services';
import { connectDemoServices } from '@/app/services/demoServices.fake';
import { TenantService } from '@/app/services/mobile/tenants';
import { features } from '@/app/shell/start/features';
import { createAppStore } from '@/app/shell/start/store';
import { startWithoutUserData } from '@/app/storage/userData/userData.fake';
import { fakeAlert } from '@/platform/alert/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';

export async function startMessageApp() {
  await startWithoutUserData();
  fakeKeyValue.reset();
  fakeAlert.reset();
  const world = connectDemoServices();
  const church = await new TenantService().validateKeyword('lighthouse');
  fakeKeyValue.entries.set('ACTIVE_TENANT', JSON.stringify(church)).set('DEVICE_UUID', 'phone-1');
  const store = createAppStore(
    features.map(({ slices }) => ({ slices })),
    thunkServices,
  );
  const show = (view: ReactElement) =>
    render(view, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
  return { world, store, show };
}

export type MessageApp = Awaited<ReturnType<typeof startMessageApp>>;
