// Serves static files: the web build and the churches' pictures.
import { createReadStream, existsSync, statSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import { Readable } from 'node:stream';
import { catalogueFrame, type WebApp } from './routes';

const types: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.woff2': 'font/woff2',
};

/** The file below the folder, or nothing. A path can't climb out of it. */
export function fileAnswer(folder: string, path: string, keep = false): Response | undefined {
  const file = join(folder, normalize(`/${decodeURIComponent(path)}`));
  if (!existsSync(file) || !statSync(file).isFile()) return undefined;
  return new Response(Readable.toWeb(createReadStream(file)) as ReadableStream, {
    headers: {
      'content-type': types[extname(file)] ?? 'application/octet-stream',
      'content-length': String(statSync(file).size),
      'cache-control': keep ? 'public, max-age=31536000, immutable' : 'no-cache',
    },
  });
}

/** Names with a hash in them never change their content, so a browser may keep those files. */
const isHashed = (path: string) => /[.-][0-9a-f]{32}\./.test(path);

/** A development bundle keeps calling the server that would change it in place, and complains when there is none. */
const withoutSockets = '<script>WebSocket = class extends EventTarget { send() {} close() {} }</script>';

/**
 * Serves a finished build. The catalogue has one of its own: `catalogue` gives its folder, and may take its time
 * to build it first.
 */
export function builtApp(folder: string, catalogue?: () => Promise<string>): WebApp['app'] {
  const folders = [folder];
  return async c => {
    const { path } = c.req;
    if (path === catalogueFrame && catalogue) {
      folders[1] = await catalogue();
      const page = await readFile(join(folders[1], 'index.html'), 'utf8');
      return c.html(page.replace('<head>', `<head>${withoutSockets}`), 200, { 'cache-control': 'no-cache' });
    }
    const name = path === '/app' ? 'index.html' : path;
    const answers = folders.map(it => fileAnswer(it, name, isHashed(name)));
    return answers.find(answer => answer) ?? c.notFound();
  };
}
