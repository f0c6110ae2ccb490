// Error classes for failed API requests. `getErrorInfo` reads their data, even through a wrapping error.
import { ChainedError } from '@/lib/errors/chainedError';
import type { ChallengeResponse } from './identity/types';

const textOf = (value: unknown) => (typeof value === 'string' ? value : '');

/** A reply with another status than 200. */
export class ApiError extends ChainedError {
  constructor(statusCode: number, body?: { message?: unknown; reasons?: unknown } | null) {
    super({ info: { statusCode, reasons: body?.reasons } }, textOf(body?.message));
  }

  override get name() {
    return 'ApiError';
  }
}

/** The identity service took the request, but neither completed the step nor named the next one. */
export class ChallengeResponseError extends ChainedError {
  constructor(
    { status, challengeErrors, availableActions }: ChallengeResponse,
    message = `Challenge failed with status ${status}`,
  ) {
    super({ info: { status, challengeErrors, availableActions } }, message);
  }

  override get name() {
    return 'ChallengeResponseError';
  }
}

/** The error document of the object storage, parsed from its XML. */
interface StorageErrorDocument {
  Error?: {
    Code?: string;
    Message?: string;
    AWSAccessKeyId?: string;
    SignatureProvided?: string;
    RequestId?: string;
    HostId?: string;
  };
}

/** The object storage did not take a file. */
export class S3UploadError extends ChainedError {
  constructor(statusCode: number, document?: StorageErrorDocument | null) {
    const { Code, Message, AWSAccessKeyId, SignatureProvided, RequestId, HostId } = document?.Error || {};
    const info = {
      statusCode,
      code: Code,
      awsAccessKeyId: AWSAccessKeyId,
      signatureProvided: SignatureProvided,
      requestId: RequestId,
      hostId: HostId,
    };
    super({ info }, textOf(Message));
  }

  override get name() {
    return 'S3UploadError';
  }
}
