// End-to-end tests of the church-management module's rich text, in the catalogue: the editor, and HTML that attacks.
import assert from 'node:assert/strict';
import { type TestContext, test } from 'node:test';
import { eventually, expectText } from './support/expect';
import { openApp } from './support/open';

async function openStory(t: TestContext, story: string) {
  const { page, server } = await openApp(t, { viewport: { width: 1500, height: 940 } });
  const logged: string[] = [];
  page.on('console', message => logged.push(message.text()));
  await page.goto(`${server.url}/catalogue?title=Church management|Rich text&story=${story}`);
  const phone = page.frameLocator('iframe[title="light"]');
  const editor = phone.frameLocator('iframe[title="Description"]').getByRole('textbox');
  return { page, phone, editor, logged, result: phone.getByTestId('result') };
}

test('what is typed and formatted in the editor is shown, and an emptied editor has no text', async t => {
  const { page, phone, editor, result } = await openStory(t, 'Editor');
  const { keyboard } = page;
  const toggle = async (format: string, isOn: boolean) => {
    const button = phone.getByRole('checkbox', { name: format });
    await button.click();
    await eventually(() => button.isChecked(), isOn);
  };
  await editor.click();
  await keyboard.type('Bring ');
  await toggle('Bold', true);
  // No faster than a person, since a button takes no double presses.
  await keyboard.type('soup', { delay: 100 });
  await toggle('Bold', false);
  await keyboard.type(' and');
  await keyboard.press('Enter');
  await toggle('Bulleted list', true);
  await keyboard.type('bread');
  await expectText(phone.getByText(/^\d+\/500$/), '20/500');
  await expectText(result, /^Bring soup\sand•bread$/);
  const soup = result.getByText('soup', { exact: true });
  assert.equal(await soup.evaluate(it => getComputedStyle(it).fontWeight), '700');

  await keyboard.press('Enter');
  await phone.getByRole('button', { name: 'Insert link' }).click();
  await phone.getByRole('textbox', { name: 'URL or Email Address' }).fill('harbour.example');
  // On a slow computer the dialog is still closing when the link is inserted.
  await phone.locator('body').evaluate(() => {
    const { requestAnimationFrame } = window;
    window.requestAnimationFrame = callback => window.setTimeout(requestAnimationFrame, 500, callback);
  });
  await keyboard.press('Enter');
  await result.getByRole('link', { name: 'https://harbour.example' }).waitFor();
  await phone.getByRole('dialog').waitFor({ state: 'detached' });

  await keyboard.press('ControlOrMeta+a');
  await keyboard.press('Delete');
  await expectText(result, 'No text yet');
});

test('a format that is chosen first puts the cursor into the text', async t => {
  const { page, phone, result } = await openStory(t, 'Editor');
  const bold = phone.getByRole('checkbox', { name: 'Bold' });
  await bold.click();
  await eventually(() => bold.isChecked(), true);
  await page.keyboard.type('Soup');
  await expectText(result, 'Soup');
});

test('scripts in a text run neither where it is shown nor in the editor, and stay in the text', async t => {
  const { page, phone, editor, logged, result } = await openStory(t, 'Hostile HTML');
  await expectText(result, /^Only this text is left\.A link that does nothing and an open tag$/);
  await result.getByText('Only this text is left.').click();
  await result.getByText('A link that does nothing').click();
  await editor.getByText('Only this text is left.').click();
  await editor.getByText('A link that does nothing').click();
  await page.keyboard.type('!');
  await phone.getByText('65/500').waitFor();
  assert.match(await editor.innerHTML(), /<script>.*onclick=.*onerror=.*srcdoc=/s);
  assert.deepEqual(
    logged.filter(text => text.includes('Attacked')),
    [],
  );
});
