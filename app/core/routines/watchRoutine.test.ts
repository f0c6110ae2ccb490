/*
 * Runs real sagas in a small Redux store under fake timers, to check `watchRoutine`, the routine
 * reducer and the `waitForData` helpers together. A test dispatches a trigger, moves the clock,
 * and then looks at the profile state, at the recorded order of actions or at a saga's result.
 * Most of the timing rests on `answerSlowly`, which takes 100 ms, so a run's end can be worked out
 * from the moment of its trigger.
 */
import { applyMiddleware, combineReducers, createStore, type UnknownAction } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { call, delay, put, type SagaGenerator, take } from 'typed-redux-saga';
import { fakeAnalytics } from '@/platform/analytics/index.fake';
import { createRoutine, createRoutineReducer, type RoutineState } from './routine';
import { waitForDataInStoreWithAction, waitForDataInStoreWithRoutine } from './waitForData';
import { watchRoutine } from './watchRoutine';

interface Profile extends RoutineState {
  name?: string;
}

const loadProfile = createRoutine<string | undefined, string>('LOAD_PROFILE');
const initialState: Profile = { loading: false, error: null };

function start(...sagas: (() => SagaGenerator<unknown>)[]) {
  const actions: UnknownAction[] = [];
  const middleware = createSagaMiddleware();
  const reducer = combineReducers({
    profile: createRoutineReducer({
      routine: loadProfile,
      initialState,
      onSuccess: (_, name) => ({ name }),
      // Returning undefined for other actions makes the reducer keep its old state.
      onNonRoutine: (state, { type }) => (type === 'RENAME' ? { ...state, name: 'Ruth' } : undefined),
    }),
    // A reducer used as a recorder: it sees each action in the order in which the store handles
    // it, those put by sagas included. `push` returns the new length, which serves as the state,
    // as `combineReducers` accepts no undefined.
    actions: (_: unknown, action: UnknownAction) => actions.push(action),
  });
  const store = createStore(reducer, applyMiddleware(middleware));
  // Sagas can run only after `applyMiddleware` has connected the middleware to a store.
  for (const saga of sagas) middleware.run(saga);
  // Drops Redux's own initial actions, so that index 0 is the first action of the test. The array
  // is emptied in place because the reducer holds on to this one.
  actions.length = 0;
  return { ...store, actions, run: middleware.run, getProfile: () => store.getState().profile };
}

const stages = (actions: UnknownAction[]) => actions.map(({ type }) => type.replace('LOAD_PROFILE/', ''));

/**
 * Without a name it fails after the same 100 ms. Its function name matters too: it is what the
 * failure carries as `sagaName`.
 */
function* answerSlowly(name?: string): SagaGenerator<string> {
  yield* delay(100);
  if (!name) throw new Error('No name');
  return name;
}

const watchProfile = () => watchRoutine({ routine: loadProfile, saga: answerSlowly });

beforeEach(() => {
  jest.useFakeTimers();
  fakeAnalytics.reset();
});
afterEach(() => jest.useRealTimers());

test('a run tells the store when it starts, what came out and when it ends', async () => {
  const { dispatch, actions, getProfile } = start(watchProfile);
  dispatch(loadProfile(undefined));
  expect(getProfile().loading).toBe(true);
  await jest.advanceTimersByTimeAsync(100);
  expect(getProfile()).toEqual({ loading: false, error: new Error('No name') });
  // Index 1 comes straight after the TRIGGER, so a run puts no REQUEST of its own. `error: true`
  // is added by the action creator because the payload is an `Error`.
  expect(actions[1]).toMatchObject({ error: true, meta: { sagaName: 'answerSlowly' } });

  dispatch(loadProfile('Anna'));
  // A new TRIGGER leaves the old error in place; it is the SUCCESS that clears it.
  expect(getProfile().error).toEqual(new Error('No name'));
  await jest.advanceTimersByTimeAsync(100);
  expect(getProfile()).toEqual({ loading: false, error: null, name: 'Anna' });
  expect(actions.slice(-3)).toEqual([
    { type: 'LOAD_PROFILE/TRIGGER', payload: 'Anna' },
    { type: 'LOAD_PROFILE/SUCCESS', payload: 'Anna' },
    { type: 'LOAD_PROFILE/FULFILL' },
  ]);
  dispatch({ type: 'RENAME' });
  expect(getProfile().name).toBe('Ruth');
});

test('a newer press replaces the run, and the spinner stays until the new one has ended', async () => {
  const { dispatch, actions, getProfile } = start(watchProfile);
  dispatch(loadProfile('Anna'));
  await jest.advanceTimersByTimeAsync(50);
  dispatch(loadProfile('Ruth'));
  expect(getProfile().loading).toBe(true);
  await jest.advanceTimersByTimeAsync(100);
  expect(getProfile()).toMatchObject({ loading: false, name: 'Ruth' });
  // The first FULFILL belongs to the replaced run and comes after the second TRIGGER. Unless it
  // were marked `replaced`, the reducer would set `loading` to false while Ruth's run still had
  // 100 ms to go.
  expect(stages(actions)).toEqual(['TRIGGER', 'TRIGGER', 'FULFILL', 'SUCCESS', 'FULFILL']);
});

test('the spinner also stays when the success of one run asks for the next', async () => {
  // It takes a single SUCCESS, so Ruth's own success doesn't start a third run. Anna's run
  // succeeds at 100 ms and Ruth's at 200, which puts the check at 150 in the middle of the second
  // run.
  const { dispatch, getProfile } = start(watchProfile, function* askAgain() {
    yield* take(loadProfile.SUCCESS);
    yield* put(loadProfile('Ruth'));
  });
  dispatch(loadProfile('Anna'));
  await jest.advanceTimersByTimeAsync(150);
  expect(getProfile()).toMatchObject({ loading: true, name: 'Anna' });
  await jest.advanceTimersByTimeAsync(50);
  expect(getProfile()).toMatchObject({ loading: false, name: 'Ruth' });
});

test('a run that ends with its saga leaves no spinner behind', async () => {
  const { dispatch, getProfile, run } = start();
  const saga = run(watchProfile);
  dispatch(loadProfile('Anna'));
  // FULFILL is the one stage that sets `loading` back to false, so a cancelled watcher must still
  // put it, and without `replaced`.
  saga.cancel();
  expect(getProfile().loading).toBe(false);
});

test('a leading run drops what arrives while it runs', async () => {
  const { dispatch, actions, getProfile } = start(() =>
    watchRoutine({ routine: loadProfile, saga: answerSlowly, useTakeLeading: true }),
  );
  dispatch(loadProfile('Anna'));
  dispatch(loadProfile('Ruth'));
  // Long enough for a second run to show itself, had the trigger been queued instead of dropped.
  // The dropped TRIGGER still reaches the store, hence two of them but one FULFILL.
  await jest.advanceTimersByTimeAsync(500);
  expect(getProfile().name).toBe('Anna');
  expect(stages(actions)).toEqual(['TRIGGER', 'TRIGGER', 'SUCCESS', 'FULFILL']);
});

test('a throttled routine runs at once, and then once for the latest of the time', async () => {
  const names: unknown[] = [];
  const { dispatch } = start(() =>
    watchRoutine({
      routine: loadProfile,
      throttle: 5000,
      *saga(name) {
        names.push(name);
        return yield* call(answerSlowly, name);
      },
    }),
  );
  // All three arrive at 0 ms. Anna runs at once, Paul overwrites Ruth as the one waiting, and he
  // runs when the 5000 ms are over.
  for (const name of ['Anna', 'Ruth', 'Paul']) dispatch(loadProfile(name));
  await jest.advanceTimersByTimeAsync(4999);
  expect(names).toEqual(['Anna']);
  await jest.advanceTimersByTimeAsync(1);
  expect(names).toEqual(['Anna', 'Paul']);
});

test('with retry each run has four calls', async () => {
  let calls = 0;
  const { dispatch, getProfile } = start(() =>
    watchRoutine({
      routine: loadProfile,
      retry: true,
      // biome-ignore lint/correctness/useYield: it answers at once
      *saga() {
        calls++;
        // Only each eighth call succeeds: the first run uses up calls 1 to 4 and fails with the
        // last error, the second gets through on call 8.
        if (calls % 8 !== 0) throw new Error(`Call ${calls}`);
        return 'Anna';
      },
    }),
  );
  dispatch(loadProfile(undefined));
  // The clock isn't moved in this test, so the repeated calls have to follow each other without a
  // pause.
  expect(getProfile()).toEqual({ loading: false, error: new Error('Call 4') });
  dispatch(loadProfile(undefined));
  expect(getProfile()).toEqual({ loading: false, error: null, name: 'Anna' });
});

test('a success is reported with what came out of it', async () => {
  const { dispatch } = start(() =>
    watchRoutine({
      routine: loadProfile,
      saga: answerSlowly,
      analytics: { event: 'LogInSuccess', attributes: name => ({ Name: name }), metrics: () => undefined },
    }),
  );
  dispatch(loadProfile('Anna'));
  await jest.advanceTimersByTimeAsync(100);
  dispatch(loadProfile(undefined));
  await jest.advanceTimersByTimeAsync(100);
  // `toMatchObject` also compares the length of an array, so this proves that the second, failed
  // run reported no event.
  expect(fakeAnalytics.events).toMatchObject([{ event: 'LogInSuccess', attributes: { Name: 'Anna' } }]);
});

describe('a saga that needs data', () => {
  type Person = { name?: string; town?: string };
  const person = (state: unknown) => {
    const { name } = (state as { profile: Profile }).profile;
    // An empty object counts as absent data, which makes the helper ask and wait instead of
    // returning at once.
    return name ? { name } : {};
  };
  const needed = { selector: person, default: { name: '', town: 'Harbour' } as Person };

  test('gets it at once when it is there, completed from the default', async () => {
    const { dispatch, actions, run } = start();
    dispatch({ type: 'RENAME' });
    const asked = { ...needed, triggerAction: { type: 'ASK' }, fulfillActionType: 'ANSWER' };
    const result = run(() => waitForDataInStoreWithAction(asked)).result();
    expect(result).toEqual({ name: 'Ruth', town: 'Harbour' });
    // No `ASK` was dispatched, since the data was already there.
    expect(stages(actions)).toEqual(['RENAME']);
  });

  test('waits for the last run of a routine', async () => {
    const { dispatch, run } = start(watchProfile);
    const waiting = run(() =>
      waitForDataInStoreWithRoutine({ ...needed, routine: loadProfile, triggerPayload: 'Anna' }),
    );
    await jest.advanceTimersByTimeAsync(50);
    // Anna's run is replaced at 50 ms, and its FULFILL, marked `replaced`, must not end the wait.
    // Paul's run ends at 150 ms, so the saga is still waiting at 100.
    dispatch(loadProfile('Paul'));
    await jest.advanceTimersByTimeAsync(50);
    expect(waiting.isRunning()).toBe(true);
    await jest.advanceTimersByTimeAsync(50);
    expect(waiting.result()).toEqual({ name: 'Paul', town: 'Harbour' });
  });

  // An explicit `timeout: undefined` gets the default of 2000 ms, as destructuring defaults apply
  // to undefined. No saga answers `ASK` here, so the wait must last until exactly that time and
  // then end without an error.
  test.each([
    [undefined, 2000],
    [500, 500],
  ])('gets the default when nothing arrives: time-out %s', async (timeout, ends) => {
    const { run } = start();
    const asked = { ...needed, timeout, triggerAction: { type: 'ASK' }, fulfillActionType: 'ANSWER' };
    const waiting = run(() => waitForDataInStoreWithAction(asked));
    await jest.advanceTimersByTimeAsync(ends - 1);
    expect(waiting.isRunning()).toBe(true);
    await jest.advanceTimersByTimeAsync(1);
    expect(waiting.result()).toEqual({ name: '', town: 'Harbour' });
  });
});
