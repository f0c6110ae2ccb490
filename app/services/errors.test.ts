/*
 * Checks how the service errors present themselves, as text and as extra info, and how a status
 * code is found in them or in other values. The error classes and the status helpers are tested
 * apart, each by a table.
 */
import { ChainedError, getErrorInfo } from '@/lib/errors/chainedError';
import { ApiError, ChallengeResponseError, S3UploadError } from './errors';
import { getStatusCodeFromError, is4xx, is401, isErrorWithStatusCodeWithinRange } from './statusCode';

const reply = {
  status: 'ERROR',
  challengeErrors: [{ error: 'TOKEN_ISSUANCE_ERROR' }],
  availableActions: [],
  signInSession: 'secret',
};
/**
 * The sign-in session is left out of the expected info: an error's info must not carry it, though
 * the reply does.
 */
const { signInSession: _, ...replyInfo } = reply;
const storageError = { Code: 'AccessDenied', Message: 'Expired', RequestId: 'r1' };

test.each([
  [
    new ApiError(422, { message: 'No', reasons: ['MOBILE_NUMBER_TOO_SHORT'] }),
    'ApiError: No',
    { statusCode: 422, reasons: ['MOBILE_NUMBER_TOO_SHORT'] },
  ],
  [new ApiError(502, {}), 'ApiError', { statusCode: 502 }],
  [new ApiError(502, null), 'ApiError', { statusCode: 502 }],
  [
    new ChallengeResponseError(reply),
    'ChallengeResponseError: Challenge failed with status ERROR',
    replyInfo,
  ],
  [new ChallengeResponseError(reply, 'Not again'), 'ChallengeResponseError: Not again', replyInfo],
  [
    new S3UploadError(403, { Error: storageError }),
    'S3UploadError: Expired',
    { statusCode: 403, code: 'AccessDenied', requestId: 'r1' },
  ],
  [new S3UploadError(500, {}), 'S3UploadError', { statusCode: 500 }],
])('%s', (error, text, info) => {
  expect(String(error)).toBe(text);
  expect(getErrorInfo(error)).toEqual(info);
});

// A code may come as text, under `status`, or from the cause of a chained error. Each code in this
// table is a 4xx one, so `is4xx` can be compared with whether a status was found.
test.each([
  [undefined, null],
  [new Error('plain'), null],
  [new ChallengeResponseError(reply), null],
  [{ statusCode: '401' }, 401],
  [{ status: 404 }, 404],
  [Object.assign(new ApiError(500, {}), { statusCode: 401 }), 401],
  [new ChainedError(new ApiError(401, {}), 'Not loaded'), 401],
])('the status of %s is %s', (error, status) => {
  expect(getStatusCodeFromError(error)).toBe(status);
  expect(is401(error)).toBe(status === 401);
  expect(is4xx(error)).toBe(status !== null);
});

// The upper bound is outside the range, so 499 passes and 500 doesn't. A code of 0 is refused even
// though the range starts at 0.
test.each([
  [499, true],
  [500, false],
  [0, false],
])('%i lies in the range from 0 to below 500: %s', (statusCode, isInside) => {
  expect(isErrorWithStatusCodeWithinRange({ statusCode }, 0, 500)).toBe(isInside);
});
