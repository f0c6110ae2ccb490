import { ChainedError, getErrorInfo, getFullStack } from './chainedError';

const refused = new ChainedError({ info: { statusCode: 401, reasons: ['EXPIRED'] } }, 'Refused');
const notLoaded = new ChainedError(refused, 'The list is not loaded');
const info = { module: 'groups', statusCode: 500, reasons: undefined };
const boundary = new ChainedError({ info, cause: notLoaded }, 'Broken');

test.each([
  ['an error without facts', new Error('plain'), {}],
  ['a wrapped error', notLoaded, { statusCode: 401, reasons: ['EXPIRED'] }],
  ['the outer facts first', boundary, { module: 'groups', statusCode: 500, reasons: ['EXPIRED'] }],
  ['facts behind a plain error', new Error('plain', { cause: refused }), refused.info],
  ['a thrown text', 'gone', {}],
  ['nothing', undefined, {}],
])('the info of %s', (_, error, info) => expect(getErrorInfo(error)).toEqual(info));

test('the full stack names every cause, whatever was thrown', () => {
  const stack = getFullStack(new ChainedError(new ChainedError('disk full', 'Not written'), 'Not saved'));
  expect(stack).toMatch(
    /^ChainedError: Not saved\n +at .+\ncaused by: ChainedError: Not written\n +at .+\ncaused by: disk full$/s,
  );
});

test('a circular chain of causes ends', () => {
  const first = new Error('first');
  const second = new ChainedError(first, 'second');
  first.cause = second;
  expect(getFullStack(second).match(/caused by/g)).toHaveLength(1);
  expect(getErrorInfo(second)).toEqual({});
});
