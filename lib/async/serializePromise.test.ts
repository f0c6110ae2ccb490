import { serializePromise } from './serializePromise';

test('runs one call at a time in call order, and a failure stops nobody else', async () => {
  const log: string[] = [];
  const work = serializePromise(async (name: string) => {
    log.push(`${name} starts`);
    await new Promise(resolve => setTimeout(resolve, name === 'first' ? 5 : 0));
    log.push(`${name} ends`);
    if (name === 'first') throw new Error('no luck');
    return name;
  });

  const answers = await Promise.allSettled([work('first'), work('second'), work('third')]);

  expect(log).toEqual([
    'first starts',
    'first ends',
    'second starts',
    'second ends',
    'third starts',
    'third ends',
  ]);
  expect(answers).toEqual([
    { status: 'rejected', reason: new Error('no luck') },
    { status: 'fulfilled', value: 'second' },
    { status: 'fulfilled', value: 'third' },
  ]);
});
