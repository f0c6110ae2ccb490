// Fake host: the test emits the events.
import { createHost } from './createHost';

export const host = createHost(() => {});
