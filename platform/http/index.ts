import { File } from 'expo-file-system';
import { toHostedUrl } from '@/platform/hostedUrl';
import { toFetchRequest } from './toFetchRequest';
import type { Http } from './types';
import { wholeReply } from './wholeReply';

// Not as a blob, whose own type would replace the request's Content-Type.
const readFile = (uri: string) => new File(uri).arrayBuffer();

export const http: Http = async (url, request) =>
  wholeReply(await fetch(toHostedUrl(url), await toFetchRequest(request, readFile)));
