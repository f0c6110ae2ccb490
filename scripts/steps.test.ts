import { availableParallelism } from 'node:os';
import { onCores, runSteps, type Step } from './steps';

test('steps share the cores in their order, wait for those before them, and none stops another', async () => {
  const cores = availableParallelism();
  let busy = 0;
  const order: string[] = [];
  const step = (name: string, given: Partial<Step> = {}): Step => ({
    name,
    async run() {
      busy += given.cores ?? 1;
      expect(busy).toBeLessThanOrEqual(cores);
      await new Promise(setImmediate);
      busy -= given.cores ?? 1;
      order.push(name);
      if (name === 'fails') throw new Error('On purpose');
      return { passed: 2, failed: 0 };
    },
    ...given,
  });
  const parts: Step = {
    name: 'parts',
    after: ['fails'],
    cores: 0,
    async run() {
      // More than there are, as on a small machine.
      await onCores(cores + 1, async () => order.push('part'));
      return { passed: 1, failed: 0 };
    },
  };
  jest.spyOn(console, 'log').mockImplementation(() => {});
  const counts = await runSteps([
    step('all', { cores }),
    step('fails'),
    parts,
    step('last', { after: ['parts'] }),
  ]);
  expect(counts).toEqual({ passed: 5, failed: 1 });
  expect(order).toEqual(['all', 'fails', 'part', 'last']);
});
