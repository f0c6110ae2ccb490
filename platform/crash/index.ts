// On the phone: the console stands in until a service is configured.
import { crashReport } from './report';
import type { Crash } from './types';

export const crash: Crash = {
  send: (error, details) => console.error('Crash report', crashReport(error, details)),
};
