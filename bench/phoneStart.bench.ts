// Measures how much work a phone does until its first screens are there. The bundle runs as in `npm run phones`.
import { fork } from 'node:child_process';
import { buildPhones, findPhoneBundle } from '@/scripts/buildPhones';
import { buildEmptyApp } from './phones/buildEmptyApp';

/** `--tasks` also prints the chain of tasks, and `--renders` what each commit has rendered. */
export const phoneOptions = ['--tasks', '--renders'];

/** Prints the table, and resolves with whether all bounds hold. */
export async function phoneStart(options: string[]): Promise<boolean> {
  const emptyApp = await buildEmptyApp();
  await buildPhones();
  const phone = fork('bench/phones/measurePhones.ts', [emptyApp, findPhoneBundle('android'), ...options], {
    // V8 would forget how often a function was called together with its code.
    execArgv: ['--import', 'tsx', '--no-flush-bytecode'],
  });
  return new Promise(resolve => phone.on('close', code => resolve(code === 0)));
}
