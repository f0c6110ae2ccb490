import type { ComponentType, ReactNode, Ref, RefObject } from 'react';
import type { ViewInstance, ViewProps } from 'react-native';

/**
 * For the view that holds all of a dialog. As long as it is there, the keyboard doesn't leave it; then the focus
 * goes back to where it was.
 */
export type UseKeptFocus = () => RefObject<ViewInstance | null>;

/**
 * Wraps a screen that was opened over another. The keyboard focus moves into it, and when it closes the focus returns
 * to whatever opened it.
 */
export type ScreenFocusComponent = ComponentType<{ children: ReactNode }>;

/** The `CellRendererComponent` of every FlashList: with it the Tab key reaches all rows, in their order. */
export type ListCellComponent =
  ComponentType<ViewProps & { index: number; ref?: Ref<ViewInstance> }> | undefined;

/** Whether the Tab key is moving the focus right now. A field may only be on the way to what comes after it. */
export type IsTabbing = () => boolean;

/** Puts the keyboard's or the screen reader's focus on a view, without scrolling. */
export type MoveFocusTo = (view: ViewInstance) => void;
