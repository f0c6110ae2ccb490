import { createIconSwitch } from './createIconSwitch';

const lighthouse = '84291db6-12c1-50d1-a11e-8793613fc521';

test.each([
  ['a church with an icon', lighthouse, null, ['Lighthouse']],
  ['a church that has it already', lighthouse, 'Lighthouse', []],
  ['a church whose icon is not in this build, after another', 'constructor', 'Lighthouse', [null]],
  ['no church', null, 'Lighthouse', [null]],
  ['no church, with the own icon', null, null, []],
])('%s', async (_, iconId, current, expected) => {
  const changes: (string | null)[] = [];
  const { setAppIcon } = createIconSwitch({
    getAppIconName: async () => current,
    setAlternateAppIcon: async name => changes.push(name),
  });
  await setAppIcon(iconId);
  expect(changes).toEqual(expected);
});
