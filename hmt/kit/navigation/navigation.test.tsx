import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import { createStackNavigator as createHostStack } from '@react-navigation/stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { PanGestureHandler, State } from 'react-native-gesture-handler';
import type { ModuleStore } from '@/hmt/core/store/state';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { renderInModule } from '@/hmt/kit/renderInModule.fake';
import { fakeAlert } from '@/platform/alert/index.fake';
import { createStackNavigator } from './createStackNavigator';
import {
  useDismissNavigationStack,
  useIsFirstInStack,
  useLeaveWhenDone,
  useNavigationParam,
  useNavigationParams,
  useNavigationPopToTop,
} from './hooks';
import { NavigationState } from './NavigationState';
import { stackModalOptions } from './routes';
import { useDiscardQuestion } from './useDiscardQuestion';
import { useRoute } from './useRoute';

declare module '@/hmt/kit/navigation/routes' {
  interface ModuleRoutes {
    TestList: undefined;
    TestGroup: { groupId: number; title?: string | null; picked?: string };
    TestPicker: undefined;
    TestForm: undefined;
  }
}

const Button = ({ name, onPress }: { name: string; onPress: (event: never) => unknown }) => (
  <Touchable accessibilityLabel={name} onPress={onPress as never}>
    <KitText>{name}</KitText>
  </Touchable>
);

const List = () => (
  <>
    <Button name="group 1" onPress={useRoute('TestGroup', { groupId: 1 })} />
    <Button name="picker" onPress={useRoute('TestPicker')} />
    <Button name="form" onPress={useRoute('TestForm')} />
    <KitText>{`first: ${useIsFirstInStack()}`}</KitText>
  </>
);

function Group() {
  const leave = useLeaveWhenDone();
  const pick = useRoute('TestGroup');
  return (
    <>
      <KitText>{JSON.stringify(useNavigationParams<'TestGroup'>())}</KitText>
      <KitText>{`title: ${useNavigationParam('title', 'Group')}`}</KitText>
      <Button name="picker" onPress={useRoute('TestPicker')} />
      <Button name="top" onPress={useNavigationPopToTop()} />
      <Button name="leave" onPress={useDismissNavigationStack()} />
      <Button name="save" onPress={() => setTimeout(leave, 1000)} />
      <Button name="title" onPress={() => pick({ title: '' })} />
    </>
  );
}

function Picker() {
  const pick = useRoute('TestGroup');
  return (
    <>
      <Button name="pick" onPress={() => pick({ picked: 'Ivy' })} />
      <Button name="instead" onPress={useRoute('TestGroup', { groupId: 2 }, 'replace', 0)} />
    </>
  );
}

function Form() {
  const [isChanged, setIsChanged] = useState(false);
  const [isSending, setIsSending] = useState(false);
  const leave = useLeaveWhenDone();
  const question = { title: 'Discard Changes?', message: '', unansweredText: 'It may have been sent.' };
  useDiscardQuestion(() => isChanged, question, isSending);
  const send = (seconds: number, isSent: boolean) => () => {
    setIsSending(true);
    setTimeout(() => {
      if (isSent) setIsChanged(false);
      setIsSending(false);
    }, seconds * 1000);
  };
  return (
    <>
      <ScreenHeader title="Form" />
      <Button name="change" onPress={() => setIsChanged(true)} />
      <Button name="picker" onPress={useRoute('TestPicker')} />
      <Button name="save" onPress={() => setTimeout(leave, 1000)} />
      <Button name="top" onPress={useNavigationPopToTop()} />
      <Button name="send" onPress={send(5, true)} />
      <Button name="fail" onPress={send(5, false)} />
      <Button name="send for long" onPress={send(60, true)} />
    </>
  );
}

const Groups = createStackNavigator([
  ['TestList', List],
  ['TestGroup', Group, { title: null }],
  ['TestPicker', Picker, stackModalOptions],
  ['TestForm', Form],
]);

const Tabs = createBottomTabNavigator<ParamListBase>();
const HostStack = createHostStack<ParamListBase>();
const Home = () => <KitText>home</KitText>;
const GroupsTab = () => (
  <HostStack.Navigator>
    <HostStack.Screen name="Join in" component={Home} />
    <HostStack.Screen name="Groups" component={Groups} initialParams={{ from: 'host', title: 'host' }} />
  </HostStack.Navigator>
);

/** Here the module is the tab's first screen. */
const OwnTab = () => (
  <HostStack.Navigator>
    <HostStack.Screen name="Groups" component={Groups} />
  </HostStack.Navigator>
);

const container = createNavigationContainerRef<ParamListBase>();

/** The names of the module's screens, or of the host's if it isn't open. */
function routeNames(): string[] {
  const namesOf = (state: ReturnType<typeof container.getRootState> | undefined): string[] => {
    const inner = state?.routes[state.index]?.state as typeof state;
    return inner ? namesOf(inner) : (state?.routes.map(({ name }) => name) ?? []);
  };
  return namesOf(container.getRootState());
}

const settle = () => act(async () => jest.advanceTimersByTime(400));

/** On the top screen. */
async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await settle();
}

async function pressTab(name: string) {
  fireEvent.press(screen.getByRole('button', { name: new RegExp(`^${name}, tab`) }));
  await settle();
}

const params = () => container.getCurrentRoute()?.params;

let store: ModuleStore;

beforeEach(async () => {
  jest.useFakeTimers();
  NavigationState.isNavigating = false;
  fakeAlert.reset();
  ({ store } = renderInModule(
    <NavigationContainer ref={container}>
      <Tabs.Navigator screenOptions={{ headerShown: false }}>
        <Tabs.Screen name="Join" component={GroupsTab} />
        <Tabs.Screen name="Own" component={OwnTab} />
      </Tabs.Navigator>
    </NavigationContainer>,
  ));
  act(() => container.navigate('Join', { screen: 'Groups', initial: false }));
  await settle();
});
afterEach(() => jest.useRealTimers());

test('after a press all routes are locked for a moment', async () => {
  const [group, picker] = ['group 1', 'picker'].map(name => screen.getByRole('button', { name }));
  for (const button of [group, picker, group]) fireEvent.press(button!);
  expect(routeNames()).toEqual(['TestList', 'TestGroup']);
  await settle();
  await press('picker');
  expect(routeNames()).toEqual(['TestList', 'TestGroup', 'TestPicker']);
});

test('a picker returns to the screen that opened it, which keeps its other params', async () => {
  await press('group 1');
  await press('picker');
  await press('pick');
  expect(routeNames()).toEqual(['TestList', 'TestGroup']);
  expect(params()).toEqual({ from: 'host', title: null, groupId: 1, picked: 'Ivy' });
  expect(screen.getByText('title: Group')).toBeTruthy();
  await press('title');
  expect(screen.getByText('title: ')).toBeTruthy();
});

test('a screen can be put in place of another, and the modal one has its param', async () => {
  await press('picker');
  expect(params()).toEqual({ from: 'host', title: 'host', isModal: true });
  await press('instead');
  expect(routeNames()).toEqual(['TestList', 'TestGroup']);
  expect(NavigationState.isNavigating).toBe(false);
});

test('the first screen knows that it is the first, also while another covers it', async () => {
  await press('group 1');
  expect(screen.getByText('first: true', { includeHiddenElements: true })).toBeTruthy();
});

test('the stack can be popped to its top, and left from any screen', async () => {
  await press('group 1');
  await press('top');
  expect(routeNames()).toEqual(['TestList']);
  await press('group 1');
  await press('leave');
  expect(routeNames()).toEqual(['Join in']);
});

test('pressing its own tab again returns to the first screen, but coming from another tab does not', async () => {
  await pressTab('Own');
  await press('group 1');
  await pressTab('Join');
  await pressTab('Own');
  expect(routeNames()).toEqual(['TestList', 'TestGroup']);
  await pressTab('Own');
  expect(routeNames()).toEqual(['TestList']);
});

test('a screen that is done is left even behind another tab, but not if another one covers it', async () => {
  const wait = () => act(async () => jest.advanceTimersByTime(1000));
  await press('group 1');
  await press('save');
  await press('picker');
  await wait();
  expect(routeNames()).toEqual(['TestList', 'TestGroup', 'TestPicker']);
  act(() => container.goBack());
  await settle();
  await press('save');
  await pressTab('Own');
  await wait();
  expect(container.getRootState()?.index).toBe(1);
  await pressTab('Join');
  expect(routeNames()).toEqual(['TestList']);
});

/** In the module's header, below that of the host. */
async function pressBack() {
  fireEvent.press(screen.getByTestId('headerBackButton'));
  await settle();
}

/** Over a card of the screen, to the right or down. The cards of the host come first. */
const swipe = (card: number) => {
  const { onHandlerStateChange } = screen.UNSAFE_getAllByType(PanGestureHandler).at(card)!.props;
  const nativeEvent = {
    state: State.END,
    translationX: 400,
    translationY: 800,
    velocityX: 900,
    velocityY: 900,
  };
  onHandlerStateChange?.({ nativeEvent } as never);
};

async function answer(button: string) {
  expect(fakeAlert.shown).toHaveLength(1);
  act(() => fakeAlert.press(button));
  await settle();
}

test.each<[string, () => unknown, string[]]>([
  ['the header’s button', () => pressBack(), ['TestList']],
  ['the back key', () => container.goBack(), ['TestList']],
  ['a swipe', () => swipe(-1), ['TestList']],
  ['a swipe over the whole module', () => swipe(1), ['Join in']],
  ['its own tab', () => pressTab('Join'), ['Join in']],
])('a changed form asks before it is left by %s', async (_, leave, left) => {
  const leaveTwice = async () => {
    for (const _time of [1, 2]) await act(async () => void (await leave()));
    await settle();
  };
  await press('form');
  await press('change');
  await leaveTwice();
  await answer('Cancel');
  expect(routeNames()).toEqual(['TestList', 'TestForm']);
  await leaveTwice();
  await answer('Discard');
  expect(routeNames()).toEqual(left);
  expect(fakeAlert.shown).toHaveLength(0);
});

test('a form isn’t asked about unless the user leaves it changed', async () => {
  await press('form');
  await pressBack();
  expect(routeNames()).toEqual(['TestList']);

  await press('form');
  await press('change');
  await press('picker');
  await pressTab('Own');
  await pressTab('Join');
  act(() => container.goBack());
  await settle();
  await press('top');
  expect(routeNames()).toEqual(['TestList']);
  expect(fakeAlert.shown).toHaveLength(0);
});

test('a form that is saved during the question leaves the screen below it open', async () => {
  await press('group 1');
  act(() => container.navigate('TestForm'));
  await settle();
  await press('change');
  await press('save');
  await pressBack();
  await act(async () => jest.advanceTimersByTime(1000));
  await answer('Discard');
  expect(routeNames()).toEqual(['TestList', 'TestGroup']);
});

describe('while a form is being sent, the way back waits', () => {
  const pass = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));
  const toast = () => store.getState().notification.text;
  const pressWhileSending = async (name: string) => {
    await press('form');
    await press('change');
    await press(name);
    await pressBack();
    expect(routeNames()).toEqual(['TestList', 'TestForm']);
  };

  test('until everything is sent', async () => {
    await pressWhileSending('send');
    await pass(5);
    expect(routeNames()).toEqual(['TestList']);
    expect(toast()).toBe('');
  });

  test('and is given up if the form has to stay', async () => {
    await pressWhileSending('fail');
    await pass(5);
    expect(routeNames()).toEqual(['TestList', 'TestForm']);
    await pressBack();
    await answer('Discard');
    expect(routeNames()).toEqual(['TestList']);
  });

  test('but not for more than 10 seconds', async () => {
    await pressWhileSending('send for long');
    await pass(10);
    expect([routeNames(), toast()]).toEqual([['TestList'], 'It may have been sent.']);
  });

  test('and not at all if nothing has come for 10 seconds', async () => {
    await press('form');
    await press('send for long');
    await pass(10);
    expect(routeNames()).toEqual(['TestList', 'TestForm']);
    await pressBack();
    expect([routeNames(), toast()]).toEqual([['TestList'], 'It may have been sent.']);
  });

  afterEach(() => expect(fakeAlert.shown).toHaveLength(0));
});
