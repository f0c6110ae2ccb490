import type { ComponentType, ReactNode } from 'react';

/** What the camera, the status bar and rounded corners take of each edge, in points. */
export type SafeArea = Record<'top' | 'right' | 'bottom' | 'left', number>;

/** Wraps the app, and updates the insets when the phone is turned. */
export type SafeAreaSource = ComponentType<{ children: ReactNode }>;
export type UseSafeArea = () => SafeArea;
