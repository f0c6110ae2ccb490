// In a browser: the server's recorder keeps the reports, and the console shows them to developers.
import { record } from '../recorder';
import { crashReport } from './report';
import type { Crash } from './types';

export const crash: Crash = {
  send(error, details) {
    console.error('Crash report', details?.tags ?? [], error);
    record('crashes', crashReport(error, details));
  },
};
