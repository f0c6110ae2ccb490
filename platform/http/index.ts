import { toHostedUrl } from '@/platform/hostedUrl';
import type { Http } from './types';
import { wholeReply } from './wholeReply';

export const http: Http = async (url, request) => wholeReply(await fetch(toHostedUrl(url), request));
