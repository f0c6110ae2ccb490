import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { TabHeightProvider, useTabHeight } from '@/app/media/video/tabHeight';
import { host } from '@/platform/host';
import { DownloadBar, type DownloadBarProps } from './DownloadBar';

const resting: DownloadBarProps = {
  isHidden: false,
  isPullingToRefresh: false,
  isDbDownloading: false,
  isDbApplyPending: false,
  dbDownloadError: null,
  primaryColor: '#1D3F5E',
  tenantCurrentDbInfo: { dbVersion: '2', dbUrl: 'url', dbSize: 200, dbSizeCompressed: 0 },
  deepLinkInProgress: false,
  isOnSplashScreen: false,
  applyNewDb: () => {},
};
const downloading = { ...resting, isDbDownloading: true };
const pending = { ...resting, isDbApplyPending: true };

/** The bar moves for 275 ms, and the frame after that shows where it stays. */
const move = 275 + 16;

const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
const show = (props: DownloadBarProps) => {
  if (screen.root) screen.rerender(<DownloadBar {...props} />);
  else render(<DownloadBar {...props} />);
  wait(move);
};
const bottom = () => StyleSheet.flatten(screen.root.props.style).bottom;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('it comes up with a download, waits as a button, says that it is done and leaves', () => {
  const press = jest.fn();
  render(<DownloadBar {...resting} />);
  expect(bottom()).toBe(-51);

  show(downloading);
  expect(bottom()).toBe(49);
  screen.getByText('Downloading updates...');

  show({ ...pending, applyNewDb: press });
  expect(bottom()).toBe(70);
  fireEvent.press(screen.getByRole('button', { name: 'Refresh' }));
  expect(press).toHaveBeenCalledTimes(1);

  show(resting);
  expect(bottom()).toBe(70);
  screen.getByText('Updated');
  wait(1200 - move);
  wait(move);
  expect(bottom()).toBe(-51);
  wait(move);
  expect(screen.queryByText('Updated')).toBeNull();
});

test.each<[string, DownloadBarProps, number]>([
  ['a download', { ...downloading, isHidden: true }, -51],
  ['a button', { ...pending, isHidden: true }, -35],
])('while a message is open %s stays below the screen', (_, hidden, below) => {
  render(<DownloadBar {...resting} />);
  show(hidden);
  expect(bottom()).toBe(below);
  show({ ...hidden, isHidden: false });
  expect(bottom()).toBeGreaterThan(0);
});

function TabsWithMiniPlayer() {
  const { setTabHeight } = useTabHeight();
  useEffect(() => setTabHeight(130), [setTabHeight]);
  return null;
}

test.each([
  [downloading, 129],
  [pending, 150],
  [{ ...pending, isHidden: true }, -35],
])('it leaves the mini players free %#', (props, expected) => {
  render(
    <TabHeightProvider>
      <TabsWithMiniPlayer />
      <DownloadBar {...props} />
    </TabHeightProvider>,
  );
  wait(move);
  expect(bottom()).toBe(expected);
});

test('nobody is told that a pull has updated the content: he sees it', () => {
  render(<DownloadBar {...pending} isPullingToRefresh />);
  show(resting);
  expect(bottom()).toBe(-35);
});

test('a link that waits for the content offers its message', () => {
  render(<DownloadBar {...pending} deepLinkInProgress />);
  screen.getByRole('button', { name: 'ViewNewMessage' });
  show({ ...pending, deepLinkInProgress: true, isOnSplashScreen: true });
  screen.getByRole('button', { name: 'Refresh' });
});

test('after a failed download there is no bar, unless earlier content waits', () => {
  render(<DownloadBar {...resting} dbDownloadError="Unexpected error" />);
  expect(screen.toJSON()).toBeNull();
  screen.rerender(<DownloadBar {...resting} dbDownloadError="Unexpected error" isDbApplyPending />);
  expect(screen.getByText('Refresh')).toBeTruthy();
});

test('the progress follows the bytes, and never leaves its track', () => {
  const now = () => screen.getByRole('progressbar').props['aria-valuenow'];
  render(<DownloadBar {...downloading} />);
  const told = [0, 50, 500].map(bytes => {
    act(() => host.emit('downloadBytesWritten', bytes));
    return now();
  });
  expect(told).toEqual([0, 25, 100]);

  show({ ...downloading, tenantCurrentDbInfo: { ...downloading.tenantCurrentDbInfo!, dbSize: 0 } });
  expect(now()).toBe(0);
});
