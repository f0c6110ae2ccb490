// In tests the test is the host: it emits.
import { createHost } from './createHost';

export const host = createHost(() => {});
