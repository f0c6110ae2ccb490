// The tour's steps, in their order. Each starts where the one before has ended.
import { findChurch, openFirstTime, signIn } from './firstMinute';
import type { Step } from './types';

export const steps: Step[] = [openFirstTime, findChurch, signIn];
