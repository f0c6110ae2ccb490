// The browser's swipeable row. The gesture library's takes several times as long to render as the rest of a row.
import { type FocusEvent, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { RowMotion } from './rowMotion.web';
import type { Side } from './sideAfterDrag';
import './swipeable.css';
import type { SwipeableComponent } from './types';

const tabStops = 'a, button, input, textarea, [tabindex="0"]';

export const Swipeable: SwipeableComponent = ({
  ref,
  renderLeftActions,
  renderRightActions,
  isDisabled = false,
  style,
  children,
  ...options
}) => {
  const row = useRef<HTMLDivElement>(null);
  /** The actions are only rendered once somebody touches the row, or reaches it with the keyboard. */
  const [motion, setMotion] = useState<RowMotion>();
  const prepare = () => {
    const prepared = motion ?? new RowMotion(row.current!);
    prepared.configure(options);
    if (!motion) setMotion(prepared);
    return prepared;
  };
  const open = (side: Side) => () => {
    const prepared = prepare();
    requestAnimationFrame(() => prepared.open(side));
  };
  useImperativeHandle(ref, () => ({
    openLeft: open('left'),
    openRight: open('right'),
    close: () => motion?.close(),
  }));
  useEffect(() => {
    // If the keyboard can't reach this row, or no longer, it has to reach the actions at once.
    if (!motion && !row.current?.firstElementChild?.querySelector(tabStops)) prepare();
  });
  useEffect(() => {
    if (isDisabled) motion?.close();
  }, [isDisabled, motion]);

  const renderers = isDisabled || !motion ? {} : { left: renderLeftActions, right: renderRightActions };
  const swipeable = (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only watches drags. What can be pressed is inside.
    <div
      ref={row}
      data-swipeable
      onClickCapture={event => motion?.onClick(event.nativeEvent)}
      onDragStart={event => event.preventDefault()}
      onFocus={prepare}
      onPointerDown={event => !isDisabled && prepare().follow(event.nativeEvent)}
    >
      <div data-swipeable-content>{children}</div>
      {Object.entries(renderers).map(
        ([side, render]) =>
          render &&
          motion && (
            <div
              key={side}
              data-swipeable-actions={side}
              {...watchFocus(
                () => motion.open(side as Side),
                () => motion.close(),
              )}
            >
              {render(motion.progress[side as Side])}
              <span />
            </div>
          ),
      )}
    </div>
  );
  return style ? <View style={style}>{swipeable}</View> : swipeable;
};

/** Moves of the focus within the actions don't count, and neither does losing it because a button was disabled. */
const watchFocus = (onEnter: () => void, onLeave: () => void) => ({
  onFocus({ currentTarget, relatedTarget }: FocusEvent) {
    if (!currentTarget.contains(relatedTarget)) onEnter();
  },
  onBlur({ currentTarget, relatedTarget }: FocusEvent) {
    if (relatedTarget && !currentTarget.contains(relatedTarget)) onLeave();
  },
});
