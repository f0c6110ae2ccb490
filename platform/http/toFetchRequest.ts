import { type FormFile, MultipartForm, toFormData } from './multipart';
import type { HttpRequest } from './types';

interface Readers<Content, Part> {
  readFile(uri: string): Promise<Content>;
  readPart(file: FormFile): Promise<Part> | Part;
}

/** Replaces a file's URI with its content, which becomes the raw body, and a form with its multipart body. */
export async function toFetchRequest<Content, Part>(
  { file, body, ...request }: HttpRequest,
  { readFile, readPart }: Readers<Content, Part>,
) {
  if (file !== undefined) return { ...request, body: await readFile(file) };
  if (body === undefined) return request;
  return { ...request, body: body instanceof MultipartForm ? await toFormData(body, readPart) : body };
}
