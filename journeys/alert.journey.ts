// End-to-end test of alerts on the web: our dialogs must support the keyboard and screen readers like native
// ones.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { chromium } from 'playwright-core';
import type { AlertButton } from '@/platform/alert/types';
import { bundlePart } from '@/scripts/bundlePart';
import { findBrowser } from '@/scripts/findBrowser';

test('an alert keeps the focus, answers to Escape and gives the focus back', async t => {
  const { script, style } = await bundlePart('journeys/support/alertPage.ts', 'alerts');
  const browser = await chromium.launch({ executablePath: findBrowser() });
  t.after(() => browser.close());
  const page = await browser.newPage();
  await page.setContent('<button>Leave</button>');
  await page.addStyleTag({ content: style });
  await page.addScriptTag({ content: script });

  const answers: string[] = [];
  await page.exposeFunction('answer', (text: string) => answers.push(text));
  const ask = (...buttons: AlertButton[]) => page.evaluate(`alerts.ask(${JSON.stringify(buttons)})`);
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
