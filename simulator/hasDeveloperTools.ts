import type { PhoneState } from '@/platform/simulated/state';

/** The other builds heed no flags, and contain neither the tester menu nor the catalogue. */
export const hasDeveloperTools = ({ build }: PhoneState) => build === '.env' || build === '.env.cat';
