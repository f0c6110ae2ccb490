import { render, screen } from '@testing-library/react-native';
import type { ApiStatus } from '@/hmt/core/entities/status';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { ApiStatusGate } from './ApiStatusGate';

const gate = (statuses: ApiStatus[], props = {}) => (
  <ApiStatusGate statuses={statuses} {...props}>
    {() => <KitText>section</KitText>}
  </ApiStatusGate>
);

const shown = () =>
  ['section', 'Api request failure', 'Retry'].filter(text => screen.queryByText(text)).join() ||
  (screen.queryByLabelText('Loading') && 'spinner');

test.each<[ApiStatus[], object, string]>([
  [['SUCCESS', 'LOADING'], {}, 'spinner'],
  [['FAILURE', 'LOADING'], {}, 'spinner'],
  [['FAILURE', 'REFRESHING'], {}, 'Api request failure'],
  [['FAILURE'], { onRetry: () => {} }, 'Api request failure,Retry'],
  [['FAILURE'], { forceRender: true }, 'section'],
  [[], {}, 'section'],
])('%j with %j shows: %s', (statuses, props, expected) => {
  render(gate(statuses, props));
  expect(shown()).toBe(expected);
});

test('the section stays through later requests, unless loading is forced', () => {
  const { rerender } = render(gate(['LOADING']));
  rerender(gate(['SUCCESS']));
  rerender(gate(['LOADING', 'FAILURE']));
  expect(shown()).toBe('section');
  rerender(gate(['SUCCESS'], { forceLoading: true }));
  expect(shown()).toBe('spinner');
});
