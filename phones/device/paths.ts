// Paths on the phone, and the addresses that apps use for them.
import { fileURLToPath, pathToFileURL } from 'node:url';

export const toPath = (uri: string) => (uri.startsWith('file:') ? fileURLToPath(uri) : uri);

export const toUri = (path: string, isFolder = false) => pathToFileURL(path).href + (isFolder ? '/' : '');
