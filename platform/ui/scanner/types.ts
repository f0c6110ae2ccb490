import type { ComponentType } from 'react';

/** The camera's picture, filling its parent. */
export type ScannerView = ComponentType<{
  /** Called with the text of a QR code, again and again while it is in sight. */
  onScan: (text: string) => void;
  /** A browser has a text field in place of the camera. This is what it starts with. */
  exampleText: string;
}>;

/** Asks the user, unless they have answered before. Gives whether the camera may be used. */
export type RequestCamera = () => Promise<boolean>;
