// Web implementation of HTTP. Browsers can't set User-Agent, so the app's is sent in a custom header.
import { toHostedUrl } from '@/platform/hostedUrl';
import type { FormFile } from './multipart';
import { toFetchRequest } from './toFetchRequest';
import type { Http } from './types';
import { wholeReply } from './wholeReply';

const readFile = async (uri: string) => (await fetch(uri)).blob();

const readers = {
  readFile,
  readPart: async ({ uri, name, type }: FormFile) => new File([await readFile(uri)], name, { type }),
};

export const http: Http = async (url, request) => {
  const { headers } = request;
  const { 'user-agent': userAgent, ...others } = headers;
  const sent = userAgent === undefined ? others : { ...headers, 'x-app-user-agent': userAgent };
  return wholeReply(
    await fetch(toHostedUrl(url), await toFetchRequest({ ...request, headers: sent }, readers)),
  );
};
