import { crashReport } from './report';

class DownloadError extends Error {}

test('a report names the classes of an error and of all its causes', () => {
  const cause: Error = new TypeError('no network');
  const error = new DownloadError('The talk is missing', { cause });
  cause.cause = error; // a ring ends the report, not the app

  const { errors, tags } = crashReport(error, { tags: ['SAGA'] });
  expect(errors.map(it => [it.className, it.message])).toEqual([
    ['DownloadError', 'The talk is missing'],
    ['TypeError', 'no network'],
  ]);
  expect(tags).toEqual(['SAGA']);
});

test('whatever was thrown can be reported', () => {
  expect(crashReport('just a text').errors).toEqual([{ className: 'string', message: 'just a text' }]);
  expect(crashReport(undefined).errors).toEqual([{ className: 'undefined', message: 'undefined' }]);
});
