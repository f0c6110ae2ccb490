import { createBack } from './createBack';

export const back = createBack();
