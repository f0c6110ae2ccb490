// The source format of a demo church's messages, newest first.
//
//   message('Saturday 18:00', 'Fog tomorrow', 'The 9:00 am service begins when we can see each other.', {
//     for: ['Weather and changes'],
//   })

import type { Parts } from '@/server/content/source';

const weekdays = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'] as const;

/** 'Saturday 18:00': the last one before the message above it was sent. */
export type Sent = `${(typeof weekdays)[number]} ${number}:${number}`;

export type ButtonPart = Pick<
  Parts,
  'watch' | 'listen' | 'give' | 'phone' | 'email' | 'address' | 'webPage' | 'website' | 'share'
>;

export interface MessageDetails {
  /** The smaller line under the title. */
  under?: string;
  /** The name of a picture's folder. */
  picture?: string;
  /** What one must have asked to be notified of; without it, everybody gets the message. */
  for?: string[];
  campuses?: string[];
  /** A button to an entry and the list that it is in: { list: 'This season', entry: 'If you cook' }. */
  opens?: { list: string; entry?: string; label?: string };
  /** The action bar, by label. Each button is one part of an entry: { Call: { phone: '902-555-0110' } }. */
  buttons?: Record<string, ButtonPart>;
  /** One answer of several, each with how many have given it so far. The text is then the question. */
  choose?: Record<string, number>;
  /** The same in a word or two, and nobody sees how many. */
  feel?: Record<string, number>;
  /** An answer in one's own words; this invites to write. */
  write?: string;
}

export interface SourceMessage extends MessageDetails {
  sent: Sent;
  title: string;
  text: string;
}

export const message = (
  sent: Sent,
  title: string,
  text: string,
  details: MessageDetails = {},
): SourceMessage => ({ ...details, sent, title, text });

/** In the form of the ISO calendar: Monday is 1. */
export function readSent(sent: Sent) {
  const [day, time] = sent.split(' ') as [(typeof weekdays)[number], string];
  const [hour, minute] = time.split(':').map(Number) as [number, number];
  return { weekday: weekdays.indexOf(day) + 1, hour, minute };
}
