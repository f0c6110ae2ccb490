// Navigation that addresses a modal by name. When a response arrives, another modal may be in front of the one
// that sent the request, and an untargeted action would hit that one.
import { type NavigationState, StackActions, type StackActionType } from '@react-navigation/native';
import { navigationService } from './navigationService';
import type { RouteName } from './routes';

/** The navigator that holds the route, and the route's position in it. */
function findRoute(
  name: RouteName,
  state = navigationService.getRootState(),
): { stack: NavigationState; position: number } | undefined {
  if (!state) return undefined;
  const position = state.routes.findIndex(route => route.name === name);
  if (position >= 0) return { stack: state, position };
  // Modals are in the root stack, which is wrapped in a navigator with a single screen.
  const inner = state.routes[0]?.state as NavigationState | undefined;
  return inner && findRoute(name, inner);
}

function getSteps(modal: RouteName) {
  const found = findRoute(modal);
  return found?.stack.routes[found.position]?.state as NavigationState | undefined;
}

function dispatchTo(stack: NavigationState | undefined, action: StackActionType): void {
  if (stack) navigationService.dispatch({ ...action, target: stack.key });
}

/** Closes the modal and everything above it. Like all functions here, it does nothing if the modal isn't open. */
export function closeModal(modal: RouteName): void {
  const found = findRoute(modal);
  if (found) dispatchTo(found.stack, StackActions.pop(found.stack.routes.length - found.position));
}

/** Closes only this modal: those above it stay open. */
export function removeModal(modal: RouteName): void {
  const found = findRoute(modal);
  if (found)
    dispatchTo(found.stack, { ...StackActions.pop(), source: found.stack.routes[found.position]?.key });
}

/** Also closes the modals below it, down to the first screen. */
export function closeModalStack(modal: RouteName): void {
  dispatchTo(findRoute(modal)?.stack, StackActions.popToTop());
}

/** The name of the top screen in the modal's own stack. */
export const getModalStep = (modal: RouteName) => getSteps(modal)?.routes.at(-1)?.name;

/** Uses `push`, because `navigate` would also close whatever is above the modal. */
export function openModalStep(modal: RouteName, step: RouteName): void {
  if (getModalStep(modal) !== step) dispatchTo(getSteps(modal), StackActions.push(step));
}

export function returnToFirstModalStep(modal: RouteName): void {
  const steps = getSteps(modal);
  if (steps?.index) dispatchTo(steps, StackActions.popToTop());
}
