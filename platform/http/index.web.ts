// In a browser: a page can't choose its user agent, so the server finds the app's in a header of its own.
import type { Http } from './types';
import { wholeReply } from './wholeReply';

export const http: Http = async (url, { headers, ...request }) => {
  const { 'user-agent': userAgent, ...others } = headers;
  const sent = userAgent === undefined ? others : { ...headers, 'x-app-user-agent': userAgent };
  return wholeReply(await fetch(url, { ...request, headers: sent }));
};
