/** @jest-environment node */
import { church as meadow } from '@/server/churches/meadow/church';
import { churchPage } from './churchPage';
import { contentFile } from './contentFile';
import { event, events, page, screen } from './source';

/**
 * Puts text with markup into a church's name, an item, a link and a fill-in, renders the page for
 * one fixed moment, and checks what a reader would see. The fixed time is what makes "in 2 days"
 * and the past date below come out the same on every run.
 */
const now = new Date('2026-03-04T12:00:00Z');

test('shows what a visitor would look for, and nothing of it as markup', async () => {
  const file = contentFile(
    {
      ...meadow,
      name: 'Fish & <b>Chips</b>',
      tabs: [
        events('Dates', {}, [
          event('Later', 'in 9 days 10:00', {}),
          event('Earlier', '2026-03-03 10:00', {}),
          event('Sooner', 'in 2 days 10:00', { text: '<script>alert(1)</script>' }),
        ]),
        screen('Post', 'messages'),
        events('Links', {}, [
          page('Trap', { website: { 'Press here': 'javascript:alert(1)' }, fillIn: 'So <i> [loved]' }),
        ]),
      ],
    },
    { now },
  );
  const shown = String(await churchPage(file, now));
  expect(shown).toContain('<h1>Fish &amp; &lt;b&gt;Chips&lt;/b&gt;</h1>');
  expect(shown).toContain('&lt;script&gt;alert(1)');
  expect(shown).toContain('So &lt;i&gt; loved');
  expect(shown).toContain('Press here');
  // The label is still expected above; just the link itself must not appear.
  expect(shown).not.toMatch(/href="javascript|<script|<i>/);
  expect(shown).toContain('A screen of the app: messages');
  // The tab lists them the other way round, so this proves sorting by date.
  expect(shown.indexOf('Sooner')).toBeLessThan(shown.indexOf('Later'));
  // A day before `now`, so already past.
  expect(shown).not.toContain('Earlier');
});
