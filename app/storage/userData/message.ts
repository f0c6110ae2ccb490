// Message types: the server's format and the inbox's.

/** The kinds of channel that a message is sent through. */
export const MessageTypes = { PUSH: 'push' } as const;

export const BodyTypes = {
  DEFAULT: 'default',
  QUESTION: 'question',
  OPEN_RESPONSE: 'open_response',
  ATTITUDE_POLL: 'attitude_poll',
} as const;

type Text = string | null;
type Json = Record<string, unknown> | unknown[] | string | null;

export interface ServerMessage {
  uuid: string;
  title?: Text;
  subtitle?: Text;
  image_url?: Text;
  body?: Text;
  created_at?: Text;
  updated_at?: Text;
  created_by?: Text;
  updated_by?: Text;
  /** 0 while it isn't deleted. */
  deleted: number;
  body_type?: Text;
  body_type_uuid?: Text;
  body_type_object?: { question: ServerQuestion; options?: ServerOption[] | null } | null;
  actions?: ServerAction[] | null;
  channels?: ServerChannel[] | null;
}

export interface ServerQuestion {
  uuid: string;
  body?: Text;
}

export interface ServerOption {
  uuid: string;
  text?: Text;
  /** How many have chosen it. */
  count?: number | Text;
  question: string;
  position?: number | null;
}

const questionTypes: unknown[] = [BodyTypes.QUESTION, BodyTypes.OPEN_RESPONSE, BodyTypes.ATTITUDE_POLL];

export const isQuestionType = (bodyType?: Text) => questionTypes.includes(bodyType);

/** Whether the message asks something. */
export const hasQuestion = (message: Pick<ServerMessage, 'body_type' | 'body_type_object'>): boolean =>
  Boolean(message.body_type_object) && isQuestionType(message.body_type);

/** A button below a message. */
export interface ServerAction {
  uuid: string;
  message: string;
  position?: number | null;
  label?: Text;
  icon?: Text;
  type?: Text;
  actions?: Json;
  bos?: Json;
}

/** How and when a message was sent. */
export interface ServerChannel {
  uuid: string;
  message: string;
  type: string;
  status?: Text;
  scheduled_at?: Text;
  scheduled_by?: Text;
  data?: Json;
}

/** A stored message with one of the channels that it was sent through. */
export interface Message {
  uuid: string;
  title: Text;
  subtitle: Text;
  body: Text;
  image_url: Text;
  author: Text;
  updated_author: Text;
  body_type: Text;
  body_type_uuid: Text;
  scheduled_at: Text;
  channel_uuid: Text;
  segment_uuid: Text;
}

export interface InboxMessage extends Message {
  /** Null while it is unread. */
  read_at: Text;
  updated_at: Text;
}

export interface OpenedMessage extends Message {
  actions_count: number;
}

/** Lists and records are stored as their JSON text. */
export const asText = (value: Json | undefined) =>
  typeof value === 'object' && value !== null ? JSON.stringify(value) : value;
