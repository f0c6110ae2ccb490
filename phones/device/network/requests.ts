// React Native's `XMLHttpRequest` and its blobs.
import type { Any, AnyFunction, Subject } from '@/phones/types';

interface Request {
  id: number;
  method: string;
  url: string;
  headers: [string, string][];
  data: Any;
  responseType: string;
}

export const requests: Subject = ({ os, network, emit }) => {
  const blobs = new Map<string, Buffer>();
  const running = new Map<number, AbortController>();
  let lastId = 0;

  async function send({ id, method, url, headers, data, responseType }: Request): Promise<void> {
    const controller = new AbortController();
    running.set(id, controller);
    const body = data?.string ?? (data?.blob ? new Uint8Array(blobs.get(data.blob.blobId)!) : undefined);
    try {
      const response = await network.fetch(url, { method, headers, body, signal: controller.signal });
      const bytes = Buffer.from(await response.arrayBuffer());
      emit('didReceiveNetworkResponse', [id, response.status, Object.fromEntries(response.headers), url]);
      let received: unknown = bytes.toString(responseType === 'base64' ? 'base64' : 'utf8');
      if (responseType === 'blob') {
        const blobId = `response-${id}`;
        blobs.set(blobId, bytes);
        received = { blobId, offset: 0, size: bytes.length };
      }
      emit('didReceiveNetworkData', [id, received]);
      emit('didCompleteNetworkResponse', [id, null]);
    } catch (error) {
      if (!controller.signal.aborted) emit('didCompleteNetworkResponse', [id, String(error), false]);
    } finally {
      running.delete(id);
    }
  }

  const read = ({ blobId, offset, size }: Any) => blobs.get(blobId)!.subarray(offset, offset + size);

  return {
    reactNative: {
      Networking: {
        clearCookies: (receive: AnyFunction) => receive(true),
        abortRequest: (id: number) => running.get(id)?.abort(),
        // The platforms take the same request in different ways.
        sendRequest:
          os === 'android'
            ? (
                method: string,
                url: string,
                id: number,
                headers: [string, string][],
                data: Any,
                type: string,
              ) => void send({ id, method, url, headers, data, responseType: type })
            : ({ method, url, headers, data, responseType }: Any, receive: AnyFunction) => {
                const id = ++lastId;
                receive(id);
                void send({ id, method, url, headers: Object.entries(headers ?? {}), data, responseType });
              },
      },
      BlobModule: {
        getConstants: () => ({ BLOB_URI_SCHEME: 'blob', BLOB_URI_HOST: null }),
        addNetworkingHandler() {},
        createFromParts(parts: Any[], id: string) {
          const bytes = parts.map(({ type, data }) => (type === 'string' ? Buffer.from(data) : read(data)));
          blobs.set(id, Buffer.concat(bytes));
        },
        release: (id: string) => void blobs.delete(id),
      },
      FileReaderModule: {
        readAsText: async (blob: Any) => read(blob).toString('utf8'),
        readAsDataURL: async (blob: Any) =>
          `data:${blob.type || 'application/octet-stream'};base64,${read(blob).toString('base64')}`,
      },
    },
  };
};
