import { copyText } from './copyText';
import type { Clipboard } from './types';

export const clipboard: Clipboard = { setString: copyText };
