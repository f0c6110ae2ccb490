import { randomUUID } from 'node:crypto';
import type { NewUuid } from './types';

export const newUuid: NewUuid = () => randomUUID();
