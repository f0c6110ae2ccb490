// Web implementation of the host: the simulator emits the events.
import { phone } from '@/platform/simulated/phone';
import { createHost } from './createHost';

export const host = createHost(emit => phone.listen('host', emit));
