// Types for a popup's content: a message of texts and links, and its buttons.

export const MessageType = { LINK: 'link', TEXT: 'text', SEMI_BOLD_TEXT: 'semi_bold_text' } as const;

export type MessageType = (typeof MessageType)[keyof typeof MessageType];

export interface PopupMessage {
  type: MessageType;
  text: string;
  /** Only for links and semi-bold texts. */
  onPress?: () => void;
}

export interface PopupButton {
  label: string;
  onPress?: () => void;
  /** The color of the label, and of the spinner in its place. */
  color: string;
  /** Presses are ignored. */
  disabled?: boolean;
  loading?: boolean;
}

/** What a screen reader calls a popup: its header, or else its message. */
export const popupName = (header?: string, messages: PopupMessage[] = []) =>
  header || messages.map(({ text }) => text).join(' ');
