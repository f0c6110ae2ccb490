// Computes a popover's position beside its anchor, inside the window.
import type { Placement } from './types';

export interface Size {
  width: number;
  height: number;
}

export interface Rect extends Size {
  x: number;
  y: number;
}

export interface Place {
  placement: Placement;
  /** The box's upper left corner in the window. */
  x: number;
  y: number;
  /** From the box's left edge, or from its upper one when it is beside the anchor, to the arrow's tip. */
  tip: number;
}

export const arrow = { width: 12, height: 10 };

/** What stays free along the window's edges. */
export const margin = 8;

const opposite = { top: 'bottom', bottom: 'top', left: 'right', right: 'left' } as const;

const within = (value: number, low: number, high: number) => Math.max(low, Math.min(value, high));

/** `box` is the size without the arrow. */
export function place(wanted: Placement, anchor: Rect, box: Size, window: Size): Place {
  const room = {
    top: anchor.y,
    bottom: window.height - anchor.y - anchor.height,
    left: anchor.x,
    right: window.width - anchor.x - anchor.width,
  };
  const isBeside = wanted === 'left' || wanted === 'right';
  const needed = (isBeside ? box.width : box.height) + arrow.height + margin;
  const other = opposite[wanted];
  const placement = room[wanted] < needed && room[other] > room[wanted] ? other : wanted;

  const middle = { x: anchor.x + anchor.width / 2, y: anchor.y + anchor.height / 2 };
  const corner = {
    top: { x: middle.x - box.width / 2, y: anchor.y - arrow.height - box.height },
    bottom: { x: middle.x - box.width / 2, y: anchor.y + anchor.height + arrow.height },
    left: { x: anchor.x - arrow.height - box.width, y: middle.y - box.height / 2 },
    right: { x: anchor.x + anchor.width + arrow.height, y: middle.y - box.height / 2 },
  }[placement];
  const x = within(corner.x, margin, Math.max(margin, window.width - box.width - margin));
  const y = within(corner.y, margin, Math.max(margin, window.height - box.height - margin));

  const half = arrow.width / 2;
  const tip = isBeside
    ? within(middle.y - y, half, box.height - half)
    : within(middle.x - x, half, box.width - half);
  return { placement, x, y, tip };
}
