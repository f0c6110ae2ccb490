import { render } from '@testing-library/react-native';
import { View } from 'react-native';
import type { PdfProps as NativeProps } from 'react-native-pdf';
import { PhonePdf } from './PhonePdf';
import type { PdfSource } from './types';

const uri = 'https://a.org/a.pdf';

function show(source: PdfSource) {
  const Native = jest.fn((_: NativeProps) => null);
  const callbacks = { onError: jest.fn(), removeCacheFile: jest.fn() };
  const { unmount } = render(
    <PhonePdf {...callbacks} Native={Native} source={source} spacing={17} activityIndicator={<View />} />,
  );
  const native = Native.mock.lastCall?.[0];
  const fileName = typeof native?.source === 'object' ? native.source.cacheFileName : undefined;
  return { ...callbacks, native, fileName, unmount };
}

test('a cached document keeps one file for each URL', () => {
  const first = show({ uri, cache: true });
  first.unmount();
  expect(first.removeCacheFile).not.toHaveBeenCalled();
  expect(show({ uri, cache: true }).fileName).toBe(first.fileName);
  expect(show({ uri: `${uri}?d=2`, cache: true }).fileName).not.toBe(first.fileName);
});

test('any other document gets a file of its own, which goes with the view', () => {
  const { fileName, removeCacheFile, unmount } = show({ uri });
  unmount();
  expect(removeCacheFile).toHaveBeenCalledWith(fileName);
  expect(show({ uri }).fileName).not.toBe(fileName);
});

test('a damaged file is reported and removed from the cache', () => {
  const { native, fileName, onError, removeCacheFile } = show({ uri, cache: true });
  native?.onError?.(new Error('Load pdf failed'));
  expect(onError).toHaveBeenCalledTimes(1);
  expect(removeCacheFile).toHaveBeenCalledWith(fileName);
});

test('certificates are checked', () => expect(show({ uri }).native?.trustAllCerts).toBe(false));

test.each(['file:///documents/a.pdf', '/documents/a.pdf', 'Garbage'])(
  '%s never reaches the library',
  path => {
    const { native, onError } = show({ uri: path });
    expect(native).toBeUndefined();
    expect(onError).toHaveBeenCalledTimes(1);
  },
);
