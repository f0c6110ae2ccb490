import { convertError } from './convertError';

const diskFull = { message: 'disk full', code: 13 };

test.each([
  ['an error', Object.assign(new Error('locked'), { code: 'BUSY' }), 'locked', 'BUSY'],
  ['a described one', { description: 'no such table', message: 'SQL error', code: 1 }, 'no such table', 1],
  ['a wrapped one', { isOperational: true, message: 'wrapped', cause: diskFull }, 'disk full', 13],
  ['one with a cause of its own', { message: 'not saved', code: 5, cause: diskFull }, 'not saved', 5],
  ['a text', 'gone', 'gone', undefined],
  ['nothing', undefined, 'undefined', undefined],
])('%s becomes a plain error', (_, thrown, message, code) => {
  expect(() => convertError(thrown)).toThrow(expect.objectContaining({ name: 'Error', message, code }));
});
