// The `fetch` that Expo gives the app.
import type { Any, Subject } from '@/phones/types';

export const fetching: Subject = ({ classes, network }) => {
  class NativeResponse extends classes.SharedObject {
    #response: Response | undefined;
    #isUsed = false;

    static receive(target: NativeResponse, response: Response) {
      target.#response = response;
    }

    async #read(): Promise<Buffer> {
      this.#isUsed = true;
      return Buffer.from(await this.#response!.arrayBuffer());
    }

    get _rawHeaders() {
      return [...(this.#response?.headers ?? [])];
    }
    get status() {
      return this.#response?.status ?? -1;
    }
    get statusText() {
      return this.#response?.statusText ?? '';
    }
    get url() {
      return this.#response?.url ?? '';
    }
    get redirected() {
      return this.#response?.redirected ?? false;
    }
    get bodyUsed() {
      return this.#isUsed;
    }
    /** All at once, so that nothing follows as events. */
    startStreaming() {
      return this.#read();
    }
    async cancelStreaming() {}
    async arrayBuffer() {
      const { buffer, byteOffset, length } = await this.#read();
      return buffer.slice(byteOffset, byteOffset + length);
    }
    async text() {
      return (await this.#read()).toString('utf8');
    }
  }

  class NativeRequest extends classes.SharedObject {
    #response: NativeResponse;
    #controller = new AbortController();

    constructor(response: NativeResponse) {
      super();
      this.#response = response;
    }
    async start(url: string, { method, headers, redirect }: Any, body: Uint8Array | null) {
      const { signal } = this.#controller;
      const sent = body ? new Uint8Array(body) : undefined;
      NativeResponse.receive(
        this.#response,
        await network.fetch(url, { method, headers, redirect, body: sent, signal }),
      );
      return this.#response;
    }
    async cancel() {
      this.#controller.abort();
    }
  }

  return { expo: { ExpoFetchModule: { NativeResponse, NativeRequest } } };
};
