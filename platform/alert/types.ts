export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

export interface AlertOptions {
  /** Whether it can be closed without pressing a button. */
  cancelable?: boolean;
}

/** Asks or tells the user something that can't wait. Without buttons it gets "OK". */
export type Alert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
) => void;
