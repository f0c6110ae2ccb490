import { Analytics } from '@/app/core/analytics/analytics';
import { thunkServices } from '@/app/core/store/services';
import { features } from '@/app/shell/start/features';
import { createAppStore } from '@/app/shell/start/store';
import { getCampus, setCampuses } from '@/app/tenant/campus';
import type { Tenant } from '@/app/tenant/record';
import { setActiveTenant, setMatchedTenant } from '@/app/tenant/tenant';
import { fakeAnalytics } from '@/platform/analytics/index.fake';
import { fakeHttp } from '@/platform/http/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { manageCampus, retrieveOldCampus, selectCampus } from './campusActions';

const { entries } = fakeKeyValue;
const church = (tenantId: string) => ({ tenantId, campuses: [] as unknown[] }) as Tenant;
const settled = () => new Promise(resolve => setTimeout(resolve, 20));

function start() {
  const store = createAppStore(features, thunkServices);
  store.dispatch(setCampuses(['north', 'south'].map(uuid => ({ uuid, name: uuid }) as never)));
  return { ...store, chosen: () => getCampus(store.getState()).selectedCampuses };
}

beforeEach(() => {
  fakeKeyValue.reset();
  fakeHttp.reset();
  fakeAnalytics.reset();
  entries.set('ACTIVE_TENANT', JSON.stringify(church('grace'))).set('DEVICE_UUID', 'phone-1');
});

test('a campus counts at once, and only the server of the stored church is told', async () => {
  const { dispatch, chosen } = start();
  dispatch(setActiveTenant(church('grace')));
  dispatch(selectCampus('north'));
  expect(chosen()).toEqual({ grace: 'north' });
  await settled();
  expect(fakeHttp.asked).toMatchObject([
    {
      method: 'PUT',
      url: expect.stringContaining('/grace/device/phone-1/register_campus'),
      body: '{"campus":"north"}',
    },
  ]);

  dispatch(setMatchedTenant(church('meadow')));
  dispatch(selectCampus('south'));
  await settled();
  expect(chosen()).toEqual({ grace: 'north', meadow: 'south' });
  expect(fakeHttp.asked).toHaveLength(1);

  dispatch(manageCampus(null));
  expect(chosen()).toEqual({ grace: 'north' });
});

test('without a church nothing is chosen, but the wish is reported', async () => {
  const { dispatch, chosen } = start();
  dispatch(selectCampus('north'));
  await settled();
  expect([chosen(), fakeHttp.asked]).toEqual([{}, []]);
  expect(fakeAnalytics.events).toMatchObject([{ event: 'SelectCampus', attributes: { UUID: 'north' } }]);
});

test('every event tells the campus of the church that is shown', () => {
  const { dispatch } = start();
  const told = () => Analytics.getSavedConfig()?.campus_uuid;
  dispatch(setActiveTenant(church('grace')));
  dispatch(selectCampus('north'));
  expect(told()).toBe('north');
  dispatch(setActiveTenant(church('meadow')));
  expect(told()).toBeNull();
});

test('the campus of an older version is taken over once, and never replaces a newer choice', async () => {
  const { dispatch, chosen } = start();
  dispatch(setActiveTenant(church('grace')));
  entries.set('CAMPUS_SELECTED', 'south');
  await dispatch(retrieveOldCampus(church('grace')));
  expect([chosen(), entries.has('CAMPUS_SELECTED')]).toEqual([{ grace: 'south' }, false]);

  entries.set('CAMPUS_SELECTED', 'north');
  await dispatch(retrieveOldCampus(church('grace')));
  expect([chosen(), entries.get('CAMPUS_SELECTED')]).toEqual([{ grace: 'south' }, 'north']);
});
