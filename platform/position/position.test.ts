import { locationPermission } from '@/platform/permissions/names';
import { fakePhone } from '@/platform/simulated/phone.fake';
import { position } from './index.web';

const options = { enableHighAccuracy: false, timeout: 50, maximumAge: 0 };
const find = () =>
  new Promise<unknown>((resolve, reject) =>
    position.current(({ coords }) => resolve(coords), reject, options),
  );

afterEach(() => {
  fakePhone.reset();
  jest.restoreAllMocks();
});

test.each([
  [{}, 'undetermined'],
  [{ [locationPermission]: true }, 'granted'],
  [{ [locationPermission]: false }, 'denied'],
])('with the answers %j the permission is %s', async (permissions, state) => {
  fakePhone.change({ permissions });
  expect(await position.permission()).toBe(state);
});

test('the phone is where the panel puts it', async () => {
  fakePhone.change({ place: { latitude: 44, longitude: -64 } });
  expect(await find()).toMatchObject({ latitude: 44, longitude: -64 });
});

test('without a place it is where the computer is, in a form that can be kept', async () => {
  class Coordinates {
    get latitude() {
      return 52;
    }
    get longitude() {
      return 13;
    }
  }
  const getCurrentPosition = jest.fn(found => found({ coords: new Coordinates(), timestamp: 1 }));
  const navigator = { geolocation: { getCurrentPosition } };
  Object.defineProperty(globalThis, 'navigator', { value: navigator, configurable: true });
  expect(JSON.parse(JSON.stringify(await find()))).toEqual({ latitude: 52, longitude: 13 });
  expect(getCurrentPosition).toHaveBeenCalledWith(expect.anything(), expect.anything(), options);
});
