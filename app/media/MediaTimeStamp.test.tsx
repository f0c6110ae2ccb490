/*
 * Renders the timestamp of a 120-second video and checks its label together with the width of the
 * watched bar.
 */
import { render, screen } from '@testing-library/react-native';
import { MediaTimeStamp } from './MediaTimeStamp';

// Only the bar is capped: at 130 seconds the label still says 2:10.
test.each([
  ['half watched', { videoPastProgress: 60 }, '1:00 / 2:00', '50%'],
  ['watched to the end', { videoPastProgress: 30, isVideoWatched: true }, '2:00', '100%'],
  ['beyond its end', { videoPastProgress: 130 }, '2:10 / 2:00', '100%'],
  ['in a playlist', { videoPastProgress: 30, showOnlyDuration: true }, '2:00', '25%'],
] as const)('a video %s', (_, props, label, width) => {
  render(<MediaTimeStamp videoDuration={120} showOnlyDuration={false} isVideoWatched={false} {...props} />);
  expect(screen.getByText(label)).toBeVisible();
  expect(screen.getByTestId('watchedBar')).toHaveStyle({ width });
});
