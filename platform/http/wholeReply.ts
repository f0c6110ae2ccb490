import type { HttpReply } from './types';

/** Reads all of a reply, so that a time-out also covers a body that stops halfway. */
export async function wholeReply(response: Response): Promise<HttpReply> {
  const body = await response.text();
  return {
    status: response.status,
    headers: response.headers,
    text: async () => body,
    json: async () => JSON.parse(body),
  };
}
