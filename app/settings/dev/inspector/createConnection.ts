// The connection to the desktop inspector: entries are sent in batches, and commands fetched by long polling. Without
// an inspector the app goes on as always, and the newest entries wait.
import type { InspectorEntry } from '@/app/core/devTools';
import { delay } from '@/lib/async/delay';
import { http } from '@/platform/http';
import type { HttpRequest } from '@/platform/http/types';
import { withoutSecrets } from './withoutSecrets';

const waitingAtMost = 200;
const timeToGather = 300;
const pauseAfterFailure = 5_000;

interface Options {
  /** Sent with the entries, when it has changed. */
  getState(): unknown;
  runCommand(text: string): void;
  /** Deletes what an earlier run of the app has sent. */
  shouldClear: boolean;
}

export function createConnection(url: string) {
  let options: Options | undefined;
  let waiting: InspectorEntry[] = [];
  let isSending = false;
  let sentState: unknown;

  async function ask(method: HttpRequest['method'], path: string, body?: object): Promise<unknown> {
    const headers = { 'content-type': 'application/json' };
    // The developer's computer has plain http.
    const request = { method, headers, isPublic: true, body: body && JSON.stringify(body) };
    const reply = await http(url + path, request);
    if (reply.status !== 200) throw new Error(`The inspector answered ${reply.status}`);
    return reply.json();
  }

  async function sendWaiting({ getState }: Options): Promise<void> {
    if (isSending) return;
    isSending = true;
    while (waiting.length > 0) {
      await delay(timeToGather);
      const entries = waiting;
      const state = getState();
      waiting = [];
      try {
        const appState = state === sentState ? null : withoutSecrets(state);
        await ask('POST', '/inspector/entries', { entries, appState });
        sentState = state;
      } catch {
        waiting = [...entries, ...waiting].slice(-waitingAtMost);
        await delay(pauseAfterFailure);
      }
    }
    isSending = false;
  }

  async function fetchCommands({ runCommand }: Options): Promise<never> {
    while (true) {
      try {
        const { commands } = (await ask('GET', '/inspector/commands')) as { commands: string[] };
        for (const command of commands) runCommand(command);
      } catch {
        await delay(pauseAfterFailure);
      }
    }
  }

  return {
    show(entry: InspectorEntry): void {
      waiting = [...waiting, entry].slice(-waitingAtMost);
      if (options) void sendWaiting(options);
    },

    async connect(given: Options): Promise<void> {
      if (given.shouldClear) await ask('DELETE', '/inspector/entries').catch(() => {});
      options = given;
      void sendWaiting(given);
      void fetchCommands(given);
    },
  };
}
