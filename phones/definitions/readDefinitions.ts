// Reads, at each run, what the installed packages define natively.
import { join } from 'node:path';
import type { Os } from '@/phones/types';
import { type CodegenDefinitions, readCodegen } from './readCodegen';
import { readExpo } from './readExpo';
import type { ExpoDefinition } from './types';

export interface Definitions {
  codegen: Record<Os, CodegenDefinitions>;
  expo: Record<Os, Record<string, ExpoDefinition>>;
}

/**
 * The app's folder, two levels above this one, with package.json and node_modules.
 */
const root = join(__dirname, '../..');

/**
 * Each call reads and parses the sources again, so a caller that needs them often should keep the
 * result.
 */
export const readDefinitions = (): Definitions => ({
  codegen: readCodegen(root),
  expo: { android: readExpo(root, 'android'), ios: readExpo(root, 'ios') },
});
