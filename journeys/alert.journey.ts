// End-to-end test of alerts on the web: our dialogs must support the keyboard and screen readers like native
// ones.
import assert from 'node:assert/strict';
import { join } from 'node:path';
import { test } from 'node:test';
import { build } from 'esbuild';
import { chromium } from 'playwright-core';
import type { AlertButton } from '@/platform/alert/types';
import { findBrowser } from '@/scripts/findBrowser';

/** `ask(buttons)` shows an alert; `answer(text)` hears which button was pressed. */
const script = `
  import { alert } from './platform/alert';
  window.ask = buttons => alert('Disconnect?', 'Your bookmarks stay.',
    buttons.map(button => ({ ...button, onPress: () => answer(button.text) })));
`;

test('an alert keeps the focus, answers to Escape and gives the focus back', async t => {
  const { outputFiles } = await build({
    stdin: { contents: script, resolveDir: join(__dirname, '..') },
    bundle: true,
    write: false,
    outdir: '/',
    resolveExtensions: ['.web.ts', '.ts'],
    define: { 'process.env.EXPO_PUBLIC_ENV_FILE': '".env"' },
  });
  const browser = await chromium.launch({ executablePath: findBrowser() });
  t.after(() => browser.close());
  const page = await browser.newPage();
  await page.setContent('<button>Leave</button>');
  for (const { path, text } of outputFiles) {
    await (path.endsWith('.css')
      ? page.addStyleTag({ content: text })
      : page.addScriptTag({ content: text }));
  }

  const answers: string[] = [];
  await page.exposeFunction('answer', (text: string) => answers.push(text));
  const ask = (...buttons: AlertButton[]) => page.evaluate(`ask(${JSON.stringify(buttons)})`);
  const focused = () => page.evaluate(() => document.activeElement?.textContent);

  await page.getByRole('button', { name: 'Leave' }).focus();
  const dialog = page.getByRole('alertdialog', { name: 'Disconnect?', description: 'Your bookmarks stay.' });

  await ask({ text: 'Stay', style: 'cancel' }, { text: 'Disconnect', style: 'destructive' });
  await dialog.waitFor();
  assert.equal(await focused(), 'Stay');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await dialog.waitFor({ state: 'detached' });
  assert.equal(await focused(), 'Leave');

  await ask({ text: 'Stay', style: 'cancel' }, { text: 'Disconnect', style: 'destructive' });
  await page.keyboard.press('Escape');
  await dialog.waitFor({ state: 'detached' });

  // Without a way to say no, Escape must not answer.
  await ask({ text: 'Understood' });
  await page.keyboard.press('Escape');
  await page.keyboard.press('Escape');
  await dialog.getByRole('button', { name: 'Understood' }).click();
  assert.deepEqual(answers, ['Disconnect', 'Stay', 'Understood']);
});
