// Sends a local file straight to the object storage, at a signed URL.
import { DomUtils, parseDocument } from 'htmlparser2';
import { S3UploadError } from '@/app/services/errors';
import { withTimeout } from '@/lib/async/withTimeout';
import { http } from '@/platform/http';

const timeoutSeconds = 60;

interface Upload {
  uri: string;
  url: string;
  /** The content type. */
  type: string;
  /** Ends the upload. A time-out aborts it too. */
  aborter: AbortController;
}

export async function uploadFileToS3(upload: Upload): Promise<void> {
  const reply = await withTimeout(
    uploadFile(upload),
    timeoutSeconds * 1000,
    `The upload timed out after ${timeoutSeconds} s`,
    () => upload.aborter.abort(),
  );
  if (reply.status !== 200) throw new S3UploadError(reply.status, parseError(await reply.text()));
}

async function uploadFile({ uri, url, type, aborter: { signal } }: Upload) {
  try {
    return await http(url, { method: 'PUT', headers: { 'Content-Type': type }, file: uri, signal });
  } catch (error) {
    // A network error may quote the URL, whose signature must not reach a crash report.
    const reason = String(Object(error).message).replace(/https?:\/\/\S+/gi, '[URL]');
    throw new Error(`The upload could not be sent: ${reason}`);
  }
}

function parseError(xml: string) {
  const [error] = DomUtils.getElementsByTagName('Error', parseDocument(xml, { xmlMode: true }));
  const fields = (error?.children ?? []).filter(DomUtils.isTag);
  return { Error: Object.fromEntries(fields.map(field => [field.name, DomUtils.textContent(field)])) };
}
