// Test setup: a root stack without screens, driven by React Navigation's own router.
import {
  type NavigationAction,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
} from '@react-navigation/native';
import { type NavigationTree, navigationService } from '@/app/navigation/navigationService';

type Stack = StackNavigationState<ParamListBase>;

const router = StackRouter({});
const noOptions = { routeParamList: {}, routeGetIdList: {} };

const createStack = (routeNames: string[]) => router.getInitialState({ routeNames, ...noOptions });

const move = (stack: Stack, action: NavigationAction) =>
  (router.getStateForAction(stack, action as never, { routeNames: stack.routeNames, ...noOptions }) ??
    stack) as Stack;

const modalsWithSteps = ['SignInModal', 'MobileNumberEdit'];
const rootRoutes = [
  'Tabs',
  ...modalsWithSteps,
  'AcceptTermsAndConditionsModal',
  'ProfileEdit',
  'NeedHelpModal',
];
const steps = ['MobileNumber', 'SecurityCode', 'RegisterAccount'];

/** Connects `navigationService` to a new tree that shows the tabs. */
export function mountNavigationTree(): void {
  let root = createStack(rootRoutes);

  function dispatch(action: NavigationAction) {
    if ((action.target ?? root.key) === root.key) root = move(root, action);
    const routes = root.routes.map(route => {
      if (!modalsWithSteps.includes(route.name)) return route;
      const state = (route.state as Stack | undefined) ?? createStack(steps);
      return { ...route, state: state.key === action.target ? move(state, action) : state };
    });
    root = { ...root, routes };
  }

  navigationService.setNavigationContainer({
    isReady: () => true,
    getRootState: () => root,
    getCurrentRoute: () => ({ name: getOpenScreens().at(-1) ?? 'Tabs' }),
    resetRoot() {
      root = createStack(rootRoutes);
    },
    dispatch,
  } as unknown as NavigationTree);
}

/** The screens above the tabs, bottom first. A modal with a stack of its own is listed by its steps. */
export const getOpenScreens = (): string[] =>
  navigationService
    .getRootState()!
    .routes.slice(1)
    .flatMap(route => (route.state?.routes ?? [route]).map(({ name }) => name));
