import { makeReport } from '@/platform/crash/report';
import type { Breadcrumb } from '@/platform/crash/types';
import { cleanReport } from './cleanReport';

afterEach(() => jest.restoreAllMocks());

describe('a report that leaves', () => {
  const jwt = 'eyJhbGciOiJIUzI1NiJ9.eyJzdWIiOiJhbm5hIn0.c2lnbmF0dXJl';

  function clean(customData: Record<string, unknown>, step?: Partial<Breadcrumb>) {
    const steps = step ? [{ message: 'ACTION', level: 'info' as const, timestamp: 1, ...step }] : [];
    const report = cleanReport(makeReport(new Error(`Refused ${jwt}.`), { customData }, steps));
    return report ? report.Details : undefined;
  }

  test('has no token in it, wherever one was', () => {
    const details = clean(
      { headers: [{ authorization: 'Bearer abc' }], address: `https://x.example/?t=${jwt}&page=2` },
      {
        metadata: { type: 'SAVE', payload: { tokens: { accessToken: 'a', refresh_token: 'b', Token: 'c' } } },
      },
    );
    expect(details?.CustomData).toEqual({
      headers: [{ authorization: '[SANITIZED]' }],
      address: 'https://x.example/?t=[SANITIZED]&page=2',
    });
    expect(details?.Breadcrumbs[0]?.metadata).toEqual({
      type: 'SAVE',
      payload: { tokens: { accessToken: '[SANITIZED]', refresh_token: '[SANITIZED]', Token: 'c' } },
    });
    expect(JSON.stringify(details)).not.toContain(jwt.slice(0, 12));
  });

  test.each([
    ['info', '[SANITIZED]'],
    ['error', 'NOT_FOUND'],
  ] as const)('keeps the code of a failure alone: %s', (level, code) => {
    const metadata = { payload: { code: 'NOT_FOUND' } };
    expect(clean({}, { level, metadata })?.Breadcrumbs[0]?.metadata).toEqual({ payload: { code } });
  });

  test('points at the one bundle file of its version', () => {
    const places = clean({})?.Error.StackTrace.map(({ FileName }) => FileName);
    expect(new Set(places)).toEqual(new Set(['file://1.0.0/main.android.jsbundle']));
  });

  test('stays small, and ends where an object holds itself', () => {
    const ring: Record<string, unknown> = { name: 'ring', error: new TypeError('inner'), at: new Date(0) };
    ring.self = ring;
    const details = clean(ring, {
      metadata: { payload: Array(100_000).fill({ text: 'long '.repeat(2000) }) },
    });
    expect(details?.CustomData).toEqual({
      name: 'ring',
      error: { message: 'inner' },
      at: '1970-01-01T00:00:00.000Z',
    });
    expect(JSON.stringify(details).length).toBeLessThan(50_000);
  });

  test('is dropped when it can not be read', () => {
    const log = jest.spyOn(console, 'error').mockImplementation();
    const locked = {
      get secret() {
        throw new Error('locked');
      },
    };
    expect(clean({ locked })).toBeUndefined();
    expect(log).toHaveBeenCalledTimes(1);
  });
});
