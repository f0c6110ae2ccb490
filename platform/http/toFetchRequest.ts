import { type FormFile, toFormData } from './multipart';
import type { HttpRequest } from './types';

interface Readers<Content, Part> {
  readFile(uri: string): Promise<Content>;
  readPart(file: FormFile): Promise<Part> | Part;
}

/** Replaces a file's URI with its content, which becomes the raw body, and a form with its multipart body. */
export async function toFetchRequest<Content, Part>(
  { file, form, ...request }: HttpRequest,
  { readFile, readPart }: Readers<Content, Part>,
) {
  if (file !== undefined) return { ...request, body: await readFile(file) };
  if (form) return { ...request, body: await toFormData(form, readPart) };
  return request;
}
