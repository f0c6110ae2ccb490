// A row that is dragged sideways to reveal its actions.
import { type ReactNode, type Ref, use, useImperativeHandle, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { RowActionsContext } from '@/hmt/kit/press/rowActions';
import { RowUseContext } from '@/hmt/kit/press/rowUse';
import { delay } from '@/lib/async/delay';
import { Swipeable } from '@/platform/ui/swipeable';
import type { SwipeableHandle } from '@/platform/ui/swipeable/types';
import { getActionLabel, runAction, type SwipeAction } from './swipeAction';
import { useRegisterSwipeable } from './useRegisterSwipeable';
import { useRenderActions } from './useRenderActions';

/** Each resolves when the row has moved. */
export interface SwipeableRowHandle {
  close(): Promise<void>;
  openLeft(): Promise<void>;
  openRight(): Promise<void>;
}

interface Props {
  ref?: Ref<SwipeableRowHandle>;
  /** Behind the row's start. A side without actions can't be opened. */
  leftActions?: readonly SwipeAction[];
  /** Behind the row's end. */
  rightActions?: readonly SwipeAction[];
  /** The margin beside the row, which its actions cover too. */
  widthOffset?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** In points. */
const DRAG_TO_OPEN = 25;

/**
 * The handle's promises rest on this fixed wait of 300 ms, not on a signal from the swipeable that
 * it has come to rest.
 */
export const waitForAnimation = () => delay(300);

export function SwipeableRow({ ref, leftActions, rightActions, widthOffset = 0, style, children }: Props) {
  const row = useRef<SwipeableHandle>(null);
  // The ref is read when the returned function is called, not when it is made. Without a mounted
  // swipeable nothing moves, but the promise still resolves after the wait.
  const move = (way: keyof SwipeableHandle) => async () => {
    row.current?.[way]();
    await waitForAnimation();
  };
  // This is a new function on each render. `useRegisterSwipeable` wraps it in a stable callback,
  // so its listeners don't have to be set up again.
  const close = move('close');
  useImperativeHandle(ref, () => ({ close, openLeft: move('openLeft'), openRight: move('openRight') }));

  const noteUse = use(RowUseContext);
  const { registerOpenSwipeable, deregisterOpenSwipeable } = useRegisterSwipeable(close);
  // Left actions come before right ones. Pending and disabled ones are left out, since `run` below
  // has no check of its own.
  const usable = [...(leftActions ?? []), ...(rightActions ?? [])].filter(
    ({ isPending, isDisabled }) => !isPending && !isDisabled,
  );
  return (
    <Swipeable
      ref={row}
      onWillClose={deregisterOpenSwipeable}
      onWillOpen={() => {
        // Registering as soon as the row starts to open puts its id in the store, which makes a
        // row that was open before close itself.
        noteUse();
        registerOpenSwipeable();
      }}
      renderLeftActions={useRenderActions('left', leftActions, close, widthOffset)}
      renderRightActions={useRenderActions('right', rightActions, close, widthOffset)}
      style={style}
      threshold={DRAG_TO_OPEN}
    >
      <RowActionsContext
        value={usable.map(action => ({
          label: getActionLabel(action),
          // Runs the action without opening the row, so `onWillOpen` doesn't note the use and it
          // has to be done here.
          run() {
            noteUse();
            void runAction(action, close);
          },
        }))}
      >
        {children}
      </RowActionsContext>
    </Swipeable>
  );
}
