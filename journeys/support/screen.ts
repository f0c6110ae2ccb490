// Reads what the app shows, from inside its page: the open routes, and whatever can be pressed.

export interface Screen {
  /** The names of the open routes, from the outermost navigator to the innermost. */
  path: string[];
  /** The innermost route's key; no two openings share one. */
  key: string;
  /** The keys of all routes in the stacks, covered ones included. */
  openKeys: string[];
  /** All routes of the innermost navigator. */
  routes: string[];
  /** The type of the container that is open, if any is. */
  container: string;
  text: string;
  spinners: string[];
  isDialogOpen: boolean;
  buttons: Button[];
}

export interface Button {
  name: string;
  /** Rows of a list that look alike have the same. */
  row?: string;
}

declare global {
  interface Window {
    screenReader: {
      read(): Screen;
      press(name: string): void;
      /**
       * Opens a route of the innermost navigator or one around it, with the params that others have had so far. Gives
       * the open routes, since a screen without anything to show leaves again.
       */
      open(route: string): string[];
    };
  }
}

interface NavigationState {
  index?: number;
  routeNames?: string[];
  routes: Route[];
}

interface Route {
  key: string;
  name: string;
  params?: { container?: { type: string } };
  state?: NavigationState;
}

interface Navigation {
  getRootState(): NavigationState | undefined;
  navigate(route: string, params: object): void;
}

interface Fiber {
  child: Fiber | null;
  sibling: Fiber | null;
  memoizedProps: { value?: Partial<Navigation> } | null;
}

/** Its text is sent to each page, so it can't use anything outside itself. */
export function installScreenReader(): void {
  const longestName = 100;
  const knownParams: Record<string, unknown> = {};

  /** The app doesn't expose its navigation, but React's tree contains the provider of it. */
  function findNavigation(): Navigation | undefined {
    const root = document.getElementById('root') as unknown as Record<
      string,
      { stateNode: { current: Fiber } }
    > | null;
    const name = Object.keys(root ?? {}).find(key => key.startsWith('__reactContainer$'));
    const waiting = root && name ? [root[name]!.stateNode.current] : [];
    for (let fiber = waiting.pop(); fiber; fiber = waiting.pop()) {
      const value = fiber.memoizedProps?.value;
      if (typeof value?.getRootState === 'function') return value as Navigation;
      if (fiber.sibling) waiting.push(fiber.sibling);
      if (fiber.child) waiting.push(fiber.child);
    }
    return undefined;
  }

  const listKeys = (state?: NavigationState): string[] =>
    state ? state.routes.flatMap(route => [route.key, ...listKeys(route.state)]) : [];

  function readRoutes() {
    const root = findNavigation()?.getRootState();
    const open: Route[] = [];
    let routes: string[] = [];
    for (let state = root; state; state = open.at(-1)!.state) {
      routes = state.routeNames ?? [];
      open.push(state.routes[state.index ?? state.routes.length - 1]!);
    }
    const innermost = open.at(-1);
    const { container, openKey, testID, ...params } = (innermost?.params ?? {}) as Record<string, unknown>;
    Object.assign(knownParams, { ...params, ...knownParams });
    return {
      path: open.map(({ name }) => name),
      key: innermost?.key ?? '',
      openKeys: listKeys(root),
      routes,
      container: open.findLast(({ params }) => params?.container)?.params?.container?.type ?? '',
    };
  }

  const isShown = (element: Element) =>
    element.checkVisibility({ visibilityProperty: true, opacityProperty: true }) &&
    !element.closest('[aria-hidden="true"], [inert]');

  /** A list's next page only loads when its end comes into view. */
  function isInView(element: Element): boolean {
    const { top, bottom } = element.getBoundingClientRect();
    return bottom > 0 && top < innerHeight;
  }

  const findDialog = () =>
    [...document.querySelectorAll('dialog[open], [aria-modal="true"]')].filter(isShown).at(-1);

  /** The outermost elements that show a hand. Leaves out covered screens, which hold most of the elements. */
  function findButtons(): HTMLElement[] {
    const buttons: HTMLElement[] = [];
    function search(around: Element, isAroundPressed: boolean) {
      for (const element of around.children) {
        if (element.matches('[aria-hidden="true"], [inert]')) continue;
        const { cursor, pointerEvents, display } = getComputedStyle(element);
        if (display === 'none') continue;
        const isPressed = cursor === 'pointer';
        const canBePressed =
          isPressed &&
          !isAroundPressed &&
          pointerEvents !== 'none' &&
          !element.matches('input, textarea, [aria-disabled="true"], :disabled') &&
          isShown(element);
        if (canBePressed) buttons.push(element as HTMLElement);
        search(element, isPressed);
      }
    }
    const around = findDialog() ?? document.body;
    search(around, getComputedStyle(around).cursor === 'pointer');
    return buttons;
  }

  /** Without numbers, since dates, times and counts change. */
  const nameOf = (element: HTMLElement) =>
    // biome-ignore lint/performance/useDomNodeTextContent: only what is shown counts; pictures only have the other
    (element.getAttribute('aria-label') || element.innerText || element.textContent || '')
      .replace(/\d+/g, '#')
      .replace(/\s+/g, ' ')
      .slice(0, longestName);

  const lookOf = (element: HTMLElement) =>
    [element, ...element.querySelectorAll('*')].map(({ tagName }) => tagName).join(' ');

  window.screenReader = {
    read: () => ({
      ...readRoutes(),
      // biome-ignore lint/performance/useDomNodeTextContent: only what is shown counts
      text: document.body.innerText,
      spinners: [
        ...(findDialog() ?? document).querySelectorAll(
          '[role="progressbar"]:not([aria-valuenow]), [aria-busy="true"]',
        ),
      ]
        .filter(spinner => isShown(spinner) && isInView(spinner))
        .map(({ outerHTML }) => outerHTML.slice(0, 200)),
      isDialogOpen: findDialog() !== undefined,
      buttons: findButtons().map(element => ({
        name: nameOf(element),
        row: element.closest('[data-cell-index]') ? lookOf(element) : undefined,
      })),
    }),
    press(name) {
      const button = findButtons().find(element => nameOf(element) === name);
      button?.scrollIntoView({ block: 'nearest' });
      button?.click();
    },
    open(route) {
      findNavigation()?.navigate(route, { ...knownParams });
      return readRoutes().path;
    },
  };
}
