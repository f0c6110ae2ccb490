// Routes of the churches' own recordings. Any name is answered, always with the same one of a few files.
import { type Context, Hono } from 'hono';
import { chance } from '@/server/chance';
import { fileAnswer } from '@/server/web/files';
import { film, recordingsFolder, talks } from './recordings';

/** Never cached, or the browser's cache could pass for a download. */
export const recordingAnswer = (c: Context, file: string) =>
  fileAnswer(c.req, recordingsFolder, file, 'no-store') ?? c.notFound();

export function mediaRoutes() {
  const routes = new Hono();
  routes.get('/:church/:name{.+\\.mp3}', c =>
    recordingAnswer(c, talks[Math.floor(chance(c.req.param('name'))(0, talks.length))]!),
  );
  routes.get('/:church/:name{.+\\.mp4}', c => recordingAnswer(c, film.file));
  return routes;
}
