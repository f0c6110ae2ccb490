/*
 * Runs the real store, mostly with small features made up for a test, so that thunks, sagas and
 * the pairing of requests with answers work together as in the app. The sagas are listening once
 * `start` returns, so a test can dispatch at once. Errors that escape a saga are read from the
 * faked crash reporter, and the faked cast sender feeds in events from the platform's side.
 */
import type { Action } from '@reduxjs/toolkit';
import { put, type SagaGenerator, take, takeEvery } from 'typed-redux-saga';
import { dispatchSagaThunk, type SagaThunkAction } from '@/app/core/routines/sagaThunk';
import type { Feature, Saga } from '@/app/core/store/feature';
import { getNetworkStatus, global, networkStatusChange } from '@/app/core/store/global';
import { thunkServices } from '@/app/core/store/services';
import type { Thunk } from '@/app/core/store/state';
import * as GoogleCastActions from '@/app/media/cast/googleCast';
import { mediaFeature } from '@/app/media/feature';
import { breadcrumbSaga } from '@/app/shell/errors/breadcrumbSaga';
import { fakeCast } from '@/platform/cast/index.fake';
import { fakeCrash } from '@/platform/crash/index.fake';
import { features } from './features';
import { startSagas } from './sagas';
import { createAppStore } from './store';

/**
 * The `global` slice is always there, since `getNetworkStatus` reads the state it keeps.
 */
const start = (...features: Feature[]) =>
  createAppStore([{ slices: { global } }, ...features], thunkServices);

beforeEach(() => {
  fakeCrash.reset();
  fakeCast.reset();
});

test('a thunk gets the store and the services, and its result is what dispatch gives', () => {
  const goOffline: Thunk<string> = (dispatch, getState, { platform }) => {
    dispatch(networkStatusChange(false));
    // Read after the dispatch, so the state already holds the change. `platform` comes from the
    // services, the extra argument of the thunk middleware.
    return `${platform.os} online: ${getNetworkStatus(getState())}`;
  };
  expect(start().dispatch(goOffline)).toBe('android online: false');
});

describe('an action that asks for an answer', () => {
  const askName = dispatchSagaThunk((payload: number): SagaThunkAction<string> & { payload: number } => ({
    type: 'ASK_NAME',
    payload,
    meta: { thunk: true },
  }));

  function* nameSaga(): SagaGenerator<void> {
    // Hands `meta` back untouched: the middleware has put the key there by which it finds the
    // caller.
    yield* takeEvery('ASK_NAME', function* ({ payload, meta }: ReturnType<typeof askName>) {
      // Index 2 has no name, so that request gets the failure.
      const name = ['Anna', 'Ruth'][payload];
      if (name) yield* put({ type: 'ASK_NAME_SUCCESS', payload: name, meta });
      else yield* put({ type: 'ASK_NAME_FAILURE', payload: new Error('Nobody'), error: true, meta });
    });
  }

  test('gives its caller that answer', async () => {
    const { dispatch } = start({ sagas: [nameSaga] });
    // Three requests of one type, told apart only by their keys: 1 gives 'Ruth', 2 fails, 0 gives
    // 'Anna'.
    const answers = [dispatch(askName(1)), dispatch(askName(2)), dispatch(askName(0))];
    await expect(Promise.allSettled(answers)).resolves.toEqual([
      { status: 'fulfilled', value: 'Ruth' },
      { status: 'rejected', reason: new Error('Nobody') },
      { status: 'fulfilled', value: 'Anna' },
    ]);
  });

  test('cannot be answered twice: the second answer fails, and the store goes on', async () => {
    const { dispatch } = start({
      sagas: [
        function* answerTwice() {
          const { meta } = yield* take<SagaThunkAction>('ASK_NAME');
          yield* put({ type: 'ASK_NAME_SUCCESS', payload: 'Anna', meta });
          // The first answer removed the caller, so the middleware throws here; the error ends the
          // saga, and `keepGoing` reports it and starts it again.
          yield* put({ type: 'ASK_NAME_LATE', payload: 'Ruth', meta });
        },
      ],
    });
    await expect(dispatch(askName(0))).resolves.toBe('Anna');
    expect(fakeCrash.reports).toMatchObject([
      {
        error: { message: expect.stringMatching(/"ASK_NAME_LATE".*"ASK_NAME"/) },
        tags: ['SAGA', 'UNCAUGHT'],
      },
    ]);
    // An unmarked action passes the middleware unchanged, so dispatch returns the same object.
    const action = { type: 'ANY' };
    expect(dispatch(action)).toBe(action);
  });
});

describe('sagas', () => {
  const isNoted = (action: Action): action is Action<string> => /^(NOTE|FAIL)/.test(action.type);

  /** Notes each action under the saga's name, and fails when the action asks it to. */
  const noting = (name: string, notes: string[]): Saga =>
    function* (): SagaGenerator<void> {
      while (true) {
        const { type } = yield* take(isNoted);
        notes.push(name);
        if (type === `FAIL ${name}`) throw new Error(type);
      }
    };

  test('the one that records breadcrumbs starts first, so that it misses no action of the others', () => {
    const run = jest.fn();
    startSagas(run, features, thunkServices);
    // `run` gets `keepGoing` first, so the saga itself is the second argument.
    expect(run.mock.calls[0][1]).toBe(breadcrumbSaga);
  });

  test('one that fails is reported and starts again, five times, while the others go on', () => {
    const notes: string[] = [];
    const { dispatch } = start({ sagas: [noting('authSaga', notes), noting('messagesSaga', notes)] });
    // The first run and five restarts fail on the first six actions; the seventh finds this saga
    // gone, while the other notes all seven.
    for (let failures = 1; failures <= 7; failures++) dispatch({ type: 'FAIL authSaga' });
    expect(notes.filter(name => name === 'authSaga')).toHaveLength(6);
    expect(notes.filter(name => name === 'messagesSaga')).toHaveLength(7);
    // The last failure is reported as well, though no restart follows it.
    expect(fakeCrash.reports).toHaveLength(6);
    expect(fakeCrash.reports[0]).toEqual({ error: new Error('FAIL authSaga'), tags: ['SAGA', 'UNCAUGHT'] });
  });
});

test('what the cast sender reports reaches the sagas, states by their names', () => {
  const seen: Action[] = [];
  start(mediaFeature, {
    sagas: [
      function* noteCast() {
        yield* takeEvery('*', (action: Action) => void seen.push(action));
      },
    ],
  });
  fakeCast.report('sessionStarting', undefined);
  fakeCast.report('sessionEnded', { error: 'Application is not running' });
  // The sender's names and numbers are turned into the app's: `streamPosition` becomes `position`,
  // and `playerState` 2 becomes 'playing'.
  fakeCast.report('mediaStatusUpdated', {
    streamDuration: 1800,
    streamPosition: 12,
    playerState: 2,
    idleReason: 0,
    playbackRate: 1,
    muted: false,
  });
  fakeCast.report('mediaProgressUpdated', { duration: 1800, progress: 13 });
  // `toEqual` treats an undefined member like a missing one, so `idleReason` may be either.
  expect(seen).toEqual([
    GoogleCastActions.googleCastSessionStarting(),
    GoogleCastActions.googleCastSessionEnded({ error: 'Application is not running' }),
    GoogleCastActions.googleCastMediaStatusUpdated({
      duration: 1800,
      position: 12,
      playerState: 'playing',
      idleReason: undefined,
      playbackRate: 1,
      muted: false,
    }),
    GoogleCastActions.googleCastMediaProgressUpdated({ duration: 1800, position: 13 }),
  ]);
});
