import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { type ReactNode, useState } from 'react';
import { type GestureResponderEvent, Modal as NativeModal } from 'react-native';
import { defaultTheme, ThemeContext } from '@/hmt/core/host/theme';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { secondTouchFilter } from '@/platform/ui/touch/secondTouch';
import { Modal, type ModalProps } from './Modal';
import { Portal, PortalHost, PortalProvider } from './Portal';
import { useModal } from './useModal';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const settle = () => act(async () => jest.advanceTimersByTime(500));

const withTheme = (view: ReactNode) => <ThemeContext value={defaultTheme}>{view}</ThemeContext>;

const show = (props: Partial<ModalProps>, onClose = jest.fn()) => {
  render(
    withTheme(
      <Modal isVisible onClose={onClose} testID="modal" {...props}>
        <KitText>content</KitText>
      </Modal>,
    ),
  );
  return onClose;
};

const pressBackKey = () => act(() => screen.UNSAFE_getByType(NativeModal).props.onRequestClose?.());

const save = { text: 'save', onPress: jest.fn() };

test.each<[Partial<ModalProps>, string[]]>([
  [{}, ['Close', 'Close']],
  [{ primaryAction: save }, ['Close', 'Save']],
  [{ variant: 'popup' }, ['Close']],
  [{ variant: 'popup', primaryAction: save }, ['Close', 'Save']],
  [{ variant: 'fullScreen', hideHeader: true }, ['Close']],
])('a modal with %j has these buttons, the backdrop first: %j', (props, names) => {
  show(props);
  expect(screen.getByText('content')).toBeTruthy();
  const buttons = screen.getAllByRole('button');
  expect(buttons).toHaveLength(names.length);
  for (const [index, name] of names.entries()) expect(buttons[index]).toHaveAccessibleName(name);
});

test('the back key, the backdrop and the close button close it', async () => {
  const onClose = show({});
  // The second half of a double press on what has opened it
  fireEvent.press(screen.getAllByRole('button')[0]!);
  expect(onClose).not.toHaveBeenCalled();
  await settle();
  pressBackKey();
  for (const button of screen.getAllByRole('button')) fireEvent.press(button);
  expect(onClose).toHaveBeenCalledTimes(3);
});

test('with disableDismiss only its own button closes it', () => {
  const onClose = show({ disableDismiss: true });
  pressBackKey();
  expect(onClose).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button'));
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('the second touch of a double press that has closed it doesn’t reach what lies below', () => {
  const isDropped = (timestamp: number) => {
    const event = { nativeEvent: { timestamp, pageX: 0, pageY: 0 } } as GestureResponderEvent;
    return secondTouchFilter.onStartShouldSetResponderCapture!(event);
  };
  show({});
  expect(isDropped(0)).toBe(false);
  screen.unmount();
  expect([isDropped(400), isDropped(800)]).toEqual([true, false]);
});

interface PersonProps extends Pick<ModalProps, 'isVisible' | 'onClose'> {
  name?: string;
}

const PersonModal = ({ name = 'nobody', ...modal }: PersonProps) => (
  <Modal {...modal}>
    <KitText>{name}</KitText>
  </Modal>
);

const onClosed = jest.fn();

function PersonScreen() {
  const { render: renderModal, open } = useModal(PersonModal);
  return (
    <>
      <Touchable accessibilityLabel="Ivy" onPress={() => open({ name: 'Ivy' })} />
      <Touchable accessibilityLabel="again" onPress={open} />
      {renderModal({ onClose: onClosed })}
    </>
  );
}

test('useModal keeps the props that it was opened with, and shows nothing once it is closed', async () => {
  render(withTheme(<PersonScreen />));
  fireEvent.press(screen.getByLabelText('Ivy'));
  await settle();
  expect(screen.getByText('Ivy')).toBeTruthy();
  pressBackKey();
  // It is still on its way out.
  pressBackKey();
  expect(onClosed).toHaveBeenCalledTimes(1);
  await settle();
  expect(screen.queryByText('Ivy')).toBeNull();
  fireEvent.press(screen.getByLabelText('again'), { nativeEvent: {} });
  expect(screen.getByText('Ivy')).toBeTruthy();
});

function ResultsScreen() {
  const [results, setResults] = useState(['Ivy']);
  return (
    <>
      <Touchable accessibilityLabel="more" onPress={() => setResults(['Ivy', 'Jonah'])} />
      <Touchable accessibilityLabel="leave" onPress={() => setResults([])} />
      {results.length > 0 && (
        <Portal isOpen top={40}>
          <KitText>{results.join(', ')}</KitText>
        </Portal>
      )}
    </>
  );
}

test('a portal renders its children in the host, and takes them away with it', () => {
  render(
    withTheme(
      <PortalProvider>
        <ResultsScreen />
        <Box testID="host">
          <PortalHost />
        </Box>
      </PortalProvider>,
    ),
  );
  const host = within(screen.getByTestId('host'));
  expect(host.getByText('Ivy')).toBeTruthy();
  fireEvent.press(screen.getByLabelText('more'));
  expect(host.getByText('Ivy, Jonah')).toBeTruthy();
  fireEvent.press(screen.getByLabelText('leave'));
  expect(screen.getByTestId('host')).toBeEmptyElement();
});
