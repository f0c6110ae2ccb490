import type { ComponentType, ReactNode } from 'react';

/** Shown above the keyboard while an input with this `inputAccessoryViewID` has the focus. */
export type KeyboardAccessoryComponent = ComponentType<{ id: string; children: ReactNode }>;
