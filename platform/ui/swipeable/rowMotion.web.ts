// Moves a row of the browser sideways: by drags, by finger or mouse, and by itself.
import { Animated } from 'react-native';
import { getSideAfterDrag, type Side } from './sideAfterDrag';

interface Options {
  /** How far a drag has to go. By default it is half the actions' width. */
  threshold?: number;
  onWillOpen?(): void;
  onWillClose?(): void;
}

/** A shorter move is still a press. */
const slop = 10;

const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max);

/** The row's first child is its content, and the others are its actions. */
export class RowMotion {
  /** How far the actions are open, from 0 to 1. */
  readonly progress = { left: new Animated.Value(0), right: new Animated.Value(0) };
  private options: Options = {};
  private readonly offset = new Animated.Value(0);
  private current = 0;
  private openSide?: Side;
  private hasDragged = false;

  constructor(private readonly row: HTMLElement) {
    this.offset.addListener(({ value }) => this.show(value));
  }

  configure(options: Options) {
    this.options = options;
  }

  open(side: Side) {
    const width = this.widthOf(side);
    if (!width) return;
    this.openSide = side;
    this.options.onWillOpen?.();
    this.moveTo(side === 'left' ? width : -width);
  }

  close() {
    const wasOpen = this.openSide !== undefined;
    this.openSide = undefined;
    if (wasOpen) this.options.onWillClose?.();
    this.moveTo(0);
  }

  /** Follows the pointer from where it went down. */
  follow(press: PointerEvent) {
    this.hasDragged = false;
    if (press.button !== 0) return;
    const following = new AbortController();
    const { signal } = following;
    const start = this.current;
    let moved = 0;

    const move = ({ clientX, clientY }: PointerEvent) => {
      // The simulator scales the phone to fit the window.
      const scale = this.row.getBoundingClientRect().width / this.row.offsetWidth;
      moved = (clientX - press.clientX) / scale;
      if (!this.hasDragged) {
        const down = Math.abs(clientY - press.clientY) / scale;
        if (Math.max(Math.abs(moved), down) < slop) return;
        if (down > Math.abs(moved)) return following.abort();
        this.hasDragged = true;
        getSelection()?.removeAllRanges();
      }
      this.offset.setValue(clamp(start + moved, -this.widthOf('right'), this.widthOf('left')));
    };
    const release = () => {
      following.abort();
      if (this.hasDragged) this.settle(moved);
    };
    window.addEventListener('pointermove', move, { signal });
    window.addEventListener('pointerup', release, { signal });
    window.addEventListener('pointercancel', release, { signal });
  }

  /** When a mouse drag ends over the row that it started on, browsers also click the row. */
  readonly onClick = (event: MouseEvent) => {
    const isOnOpenRow = this.openSide && this.row.firstElementChild?.contains(event.target as Node);
    // A click by keyboard has no detail.
    if (event.detail === 0 || !(this.hasDragged || isOnOpenRow)) return;
    event.preventDefault();
    event.stopPropagation();
    if (!this.hasDragged) this.close();
  };

  private settle(distance: number) {
    const side = getSideAfterDrag({
      distance,
      openSide: this.openSide,
      widths: { left: this.widthOf('left'), right: this.widthOf('right') },
      threshold: this.options.threshold,
    });
    if (side) this.open(side);
    else this.close();
  }

  private widthOf(side: Side): number {
    const end = this.row.querySelector<HTMLElement>(
      `:scope > [data-swipeable-actions=${side}] > :last-child`,
    );
    if (!end) return 0;
    return side === 'left' ? end.offsetLeft : this.row.offsetWidth - end.offsetLeft;
  }

  private moveTo(toValue: number) {
    Animated.timing(this.offset, { toValue, duration: 200, useNativeDriver: false }).start();
  }

  private show(offset: number) {
    this.current = offset;
    (this.row.firstElementChild as HTMLElement).style.transform = offset ? `translateX(${offset}px)` : '';
    this.row.dataset.open = offset > 0 ? 'left' : offset < 0 ? 'right' : '';
    this.progress.left.setValue(offset > 0 ? offset / this.widthOf('left') : 0);
    this.progress.right.setValue(offset < 0 ? -offset / this.widthOf('right') : 0);
  }
}
