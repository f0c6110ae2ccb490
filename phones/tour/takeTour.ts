// Takes one phone on the tour, with a line for each step: `takeTour.ts android http://localhost:1234`.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findPhoneBundle } from '@/scripts/buildPhones';
import { readDefinitions } from '../definitions/readDefinitions';
import { createDriver } from '../driver';
import { startPhone } from '../phone';
import type { Os } from '../types';
import { steps } from './steps';

/** "openFirstTime" is "open first time". */
const nameOf = (step: { name: string }) => step.name.replace(/[A-Z]/g, letter => ` ${letter.toLowerCase()}`);

const describe = (fault: unknown) =>
  fault instanceof Object && 'stack' in fault
    ? String(fault.stack).split('\n').slice(0, 8).join('\n')
    : String(fault);

async function run(os: Os, server: string): Promise<boolean> {
  const folder = mkdtempSync(join(tmpdir(), `phone-${os}-`));
  const faults: string[] = [];
  const told: string[] = [];
  try {
    const phone = await startPhone({
      os,
      server,
      folder,
      bundle: findPhoneBundle(os),
      definitions: readDefinitions(),
      tell: action => told.push(action),
      fail: fault => faults.push(describe(fault)),
    });
    const tour = { phone, ...createDriver(phone) };
    for (const step of steps) {
      const begun = performance.now();
      await step(tour).catch(error => faults.push(describe(error)));
      const seconds = ((performance.now() - begun) / 1000).toFixed(1);
      console.log(`${faults.length ? '✗' : '✓'} ${nameOf(step)} (${seconds} s)`);
      // What follows would only fail for the same reason.
      if (faults.length) break;
    }
    phone.stop();
  } catch (error) {
    faults.push(describe(error));
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
  if (faults.length) console.log([...new Set(faults), 'Before:', ...told.slice(-10)].join('\n'));
  return faults.length === 0;
}

const [os, server] = process.argv.slice(2);
run(os as Os, server!).then(hasPassed => process.exit(hasPassed ? 0 : 1));
