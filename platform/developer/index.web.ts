import { phone } from '@/platform/simulated/phone';
import type { Developer } from './types';

export const developer: Developer = {
  inspectorUrl: window.location.origin,
  onMenuRequest: open => phone.listen('testerMenu', open),
};
