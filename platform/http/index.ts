import { File } from 'expo-file-system';
import { toHostedUrl } from '@/platform/hostedUrl';
import type { FormFile } from './multipart';
import { sendPrivately } from './plainHttp';
import { toFetchRequest } from './toFetchRequest';
import type { Http } from './types';
import { wholeReply } from './wholeReply';

const readers = {
  readFile: (uri: string) => new File(uri).arrayBuffer(),
  // Expo's fetch refuses React Native's `{ uri }` parts, and reads `bytes`.
  readPart: ({ uri, name, type }: FormFile) => ({ name, type, bytes: () => new File(uri).bytes() }),
};

export const http: Http = async (url, request) =>
  wholeReply(await sendPrivately(fetch, toHostedUrl(url), await toFetchRequest(request, readers)));
