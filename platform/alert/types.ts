export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

export interface AlertOptions {
  /** Whether it can be closed without pressing a button. */
  cancelable?: boolean;
  /** Called when it was. */
  onDismiss?: () => void;
}

/** Asks or tells the user something that can't wait. Without buttons it gets "OK". */
export type Alert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
) => void;

/** Android's short notice, which closes by itself. An iPhone has none, so nothing shows there. */
export type Toast = (text: string) => void;

export interface ActionSheetOptions {
  title?: string;
  options: string[];
  /** Those that can't be taken back. */
  destructiveButtonIndex?: number | number[];
  /** The one that is chosen by leaving the sheet. */
  cancelButtonIndex?: number;
  /** The options' text color on phones. */
  tintColor?: string;
}

/**
 * Asks for one of several actions, from the lower edge. Tells which one was chosen; without a cancel option, leaving
 * the sheet gives no index.
 */
export type ActionSheet = (options: ActionSheetOptions, onChoose: (index?: number) => void) => void;
