import '@/platform/latin1';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { encode } from 'fast-png';
import { Provider } from 'react-redux';
import { global as globalSlice, networkStatusChange } from '@/app/core/store/global';
import { thunkServices } from '@/app/core/store/services';
import { initialNavigationSettings } from '@/app/design/church/bars';
import { Settings } from '@/app/design/church/settings';
import { getDarkTheme } from '@/app/design/theme/theme';
import { AppThemeContext } from '@/app/design/theme/useTheme';
import { createAppStore } from '@/app/shell/start/store';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { CachedPicture } from '@/platform/ui/picture';
import { HeaderTitle } from './HeaderTitle';
import { getLogoInfo } from './logoContrast';
import { paletteOf } from './logoPalette';

type Color = [red: number, green: number, blue: number, alpha: number];

const navy: Color = [20, 30, 80, 255];
const black: Color = [10, 10, 10, 255];
const white: Color = [255, 255, 255, 255];
const clear: Color = [255, 0, 0, 0];

/** Ten rows high; each color fills as many columns as it says. */
function logo(...columns: [Color, number][]) {
  const row = columns.flatMap(([color, width]) => Array.from({ length: width }, () => color).flat());
  const width = row.length / 4;
  return encode({ width, height: 10, channels: 4, data: Uint8Array.from(Array(10).fill(row).flat()) });
}

test.each<[string, string, ...[Color, number][]]>([
  ['on the church’s own ground', 'SolidBackground', [navy, 8], [white, 2]],
  ['white, with a dark line', 'HighContrast', [white, 9], [black, 1]],
  ['all black, on nothing', 'SingleLowContrast', [black, 3], [clear, 7]],
  ['in two dark colours', 'MultipleLowContrast', [black, 5], [[60, 10, 10, 255], 5]],
])('a logo %s is "%s"', (_, info, ...columns) => {
  expect(getLogoInfo(paletteOf(logo(...columns)), 'rgb(20, 30, 80)', '#1b1b1c')).toBe(info);
});

test('the colours of a logo are at most ten, and make up all of it', () => {
  const picture = readFileSync(join(__dirname, '../../images/ic_tolvane_brandmark.png'));
  const palette = paletteOf(picture);
  expect(palette.length).toBeLessThanOrEqual(10);
  expect(palette.reduce((sum, { amount }) => sum + amount, 0)).toBeCloseTo(1);
});

describe('in a dark header', () => {
  const url = 'https://lighthouse.example/logo.png';
  const bars = { ...initialNavigationSettings, navBarTintColor: '#fff' };
  const picture = () => screen.UNSAFE_getByType(CachedPicture).props;

  function open(darkImageUrl?: string) {
    const store = createAppStore([{ slices: { global: globalSlice } }], thunkServices);
    render(
      <Provider store={store}>
        <AppThemeContext value={getDarkTheme(bars, new Settings())}>
          <HeaderTitle
            imageUrl={url}
            darkImageUrl={darkImageUrl}
            defaultBackgroundColor="#14519e"
            navBarTintColor="#fff"
          />
        </AppThemeContext>
      </Provider>,
    );
    return (isOnline: boolean) => act(async () => void store.dispatch(networkStatusChange(isOnline)));
  }

  const fetchLogo = jest.fn();

  beforeEach(() => {
    fakeKeyValue.reset();
    fetchLogo.mockReset();
    fetchLogo.mockImplementation(async () => new Response(new Uint8Array(logo([black, 5], [clear, 5]))));
    global.fetch = fetchLogo;
  });

  test('a dark logo turns white, and is looked at once', async () => {
    open();
    expect(picture().source).toBeNull();
    await waitFor(() => expect(picture()).toMatchObject({ source: { uri: url }, tintColor: '#FFFFFF' }));
    screen.unmount();
    open();
    await waitFor(() => expect(picture().tintColor).toBe('#FFFFFF'));
    expect(fetchLogo).toHaveBeenCalledTimes(1);
  });

  test('one that the church has for it stays as it is', () => {
    open('https://lighthouse.example/white.png');
    expect(picture().source).toEqual({ uri: 'https://lighthouse.example/white.png' });
    expect(fetchLogo).not.toHaveBeenCalled();
  });

  test('without a connection it stays as it is, until the phone is back online', async () => {
    fetchLogo.mockRejectedValueOnce(new Error('offline'));
    const goOnline = open();
    await goOnline(false);
    await waitFor(() => expect(picture().source).toEqual({ uri: url }));
    expect(picture().tintColor).toBeUndefined();
    await goOnline(true);
    await waitFor(() => expect(picture().tintColor).toBe('#FFFFFF'));
  });
});
