// Middleware that delays, fails or aborts requests according to the "calls" switch, to test the app's
// resilience.
import { setTimeout as wait } from 'node:timers/promises';
import type { HttpBindings } from '@hono/node-server';
import type { MiddlewareHandler } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import type { CallRule, World } from './world';

const fits = (rule: CallRule, method: string, path: string) =>
  (rule.times ?? 1) > 0 && (rule.method ?? method).toUpperCase() === method && path.startsWith(rule.path);

export const troubledCalls =
  (world: () => World): MiddlewareHandler<{ Bindings: HttpBindings }> =>
  async (c, next) => {
    const rule = c.req.path.startsWith('/demo')
      ? undefined
      : world().switches.calls.find(it => fits(it, c.req.method, c.req.path));
    if (!rule) return next();
    if (rule.after) {
      rule.after -= 1;
      return next();
    }
    if (rule.times !== undefined) rule.times -= 1;
    if (rule.delay) await wait(rule.delay);
    const release = () =>
      rule.hold ? new Promise<void>(letGo => world().held.push(letGo)) : Promise.resolve();
    if (rule.status || rule.body !== undefined) {
      await release();
      const status = (rule.status ?? 200) as ContentfulStatusCode;
      return typeof rule.body === 'string' ? c.body(rule.body, status) : c.json(rule.body ?? {}, status);
    }
    // Reading waits first, so that its answer has what is new by then.
    const isRead = c.req.method === 'GET';
    if (isRead) await release();
    await next();
    if (!isRead) await release();
    if (rule.rate && c.res.body) c.res = new Response(c.res.body.pipeThrough(slowedTo(rule.rate)), c.res);
    if (rule.cutAfter !== undefined && c.res.body) {
      const { socket } = c.env.incoming;
      // The announced length stays, so that the caller can tell that something is missing.
      c.res = new Response(c.res.body.pipeThrough(cutAfter(rule.cutAfter, () => socket.destroy())), c.res);
    }
  };

function slowedTo(bytesASecond: number) {
  const pause = 50;
  const piece = Math.max(1, Math.floor((bytesASecond * pause) / 1000));
  let begun: number | undefined;
  let sent = 0;
  return new TransformStream<Uint8Array, Uint8Array>({
    async transform(bytes, controller) {
      begun ??= performance.now();
      for (let at = 0; at < bytes.length; at += piece) {
        sent += Math.min(piece, bytes.length - at);
        // By the clock: a busy machine catches up on what it has missed.
        await wait(Math.max(0, begun + (sent / bytesASecond) * 1000 - performance.now()));
        controller.enqueue(bytes.subarray(at, at + piece));
      }
    },
  });
}

function cutAfter(length: number, cut: () => void) {
  let left = length;
  return new TransformStream<Uint8Array, Uint8Array>({
    async transform(bytes, controller) {
      if (left <= 0) return;
      controller.enqueue(bytes.subarray(0, left));
      left -= bytes.length;
      if (left > 0) return;
      // A moment later, so that the last bytes still leave.
      await wait(20);
      cut();
    },
  });
}
