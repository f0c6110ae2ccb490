import type { Http } from './types';
import { wholeReply } from './wholeReply';

export const http: Http = async (url, request) => wholeReply(await fetch(url, request));
