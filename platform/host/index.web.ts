// In a browser: the phone page is the host.
import { phone } from '@/platform/simulated/phone';
import { createHost } from './createHost';

export const host = createHost(emit => phone.listen('host', emit));
