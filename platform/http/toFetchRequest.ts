import type { HttpRequest } from './types';

/** Replaces a file's URI with its content, which becomes the raw body. */
export const toFetchRequest = async <Content>(
  { file, ...request }: HttpRequest,
  readFile: (uri: string) => Promise<Content>,
) => (file === undefined ? request : { ...request, body: await readFile(file) });
