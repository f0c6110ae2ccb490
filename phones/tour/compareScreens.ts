// Both phones should show the same after each step.
import { type Difference, differences } from './differences';
import type { Report } from './types';

/** A list may have rendered more rows on one phone than on the other. */
const listMissing = (from: Report, other: Report) =>
  from.texts
    .filter(({ text, isOnScreen }) => isOnScreen && !other.texts.some(it => it.text === text))
    .map(({ text }) => text);

const isKnown = ({ step }: Report, os: Difference['os'], text: string) =>
  differences.some(known => known.os === os && known.text.test(text) && (!known.step || known.step === step));

/** The texts that only one of them shows, without a known reason. */
export function compareScreens(android: Report, ios: Report): string[] {
  const describe = (os: Difference['os'], from: Report, other: Report) =>
    listMissing(from, other)
      .filter(text => !isKnown(from, os, text))
      .map(text => `Only on ${os}: ${text}`);
  return [...describe('android', android, ios), ...describe('ios', ios, android)];
}
