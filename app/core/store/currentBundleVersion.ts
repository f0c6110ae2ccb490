// Selector for the announced bundle's version, for features below `lifecycle`.
import type { RootState } from './state';

export const currentBundleVersion = ({ versions }: Partial<RootState>) => versions?.bundleVersion ?? null;
