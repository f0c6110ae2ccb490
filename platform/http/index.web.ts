// Web implementation of HTTP. Browsers can't set User-Agent, so the app's is sent in a custom header.
import { toHostedUrl } from '@/platform/hostedUrl';
import type { Http } from './types';
import { wholeReply } from './wholeReply';

export const http: Http = async (url, { headers, ...request }) => {
  const { 'user-agent': userAgent, ...others } = headers;
  const sent = userAgent === undefined ? others : { ...headers, 'x-app-user-agent': userAgent };
  return wholeReply(await fetch(toHostedUrl(url), { ...request, headers: sent }));
};
