import type { LocationPermission, Position, PositionFinder, PositionOptions } from './types';

const harbour: Position = {
  coords: { latitude: 44.1462, longitude: -64.541, accuracy: 10 },
  timestamp: Date.UTC(2026, 2, 1),
};

export const fakePosition = {
  permission: 'granted' as LocationPermission | Error,
  /** What its owner says when asked. */
  reply: 'granted' as LocationPermission,
  /** Where the phone is, or why that can't be found out. */
  answer: harbour as Position | Error,
  /** The options of each search. */
  asked: [] as PositionOptions[],
  reset() {
    fakePosition.permission = 'granted';
    fakePosition.reply = 'granted';
    fakePosition.answer = harbour;
    fakePosition.asked = [];
  },
};

export const position: PositionFinder = {
  async permission() {
    if (fakePosition.permission instanceof Error) throw fakePosition.permission;
    return fakePosition.permission;
  },
  async askForPermission() {
    if (fakePosition.permission instanceof Error) throw fakePosition.permission;
    if (fakePosition.permission === 'undetermined') fakePosition.permission = fakePosition.reply;
    return fakePosition.permission;
  },
  current(onSuccess, onError, options) {
    const { answer } = fakePosition;
    fakePosition.asked.push(options);
    setTimeout(() => (answer instanceof Error ? onError(answer) : onSuccess(answer)));
  },
};
