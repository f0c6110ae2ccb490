// One damaged row in a church's content costs that value, never the screen.
import { screen } from '@testing-library/react-native';
import { CardsDao } from '@/app/storage/content/CardsDao';
import { ContainerChildrenDao } from '@/app/storage/content/ContainerChildrenDao';
import { startWithContent } from '@/app/storage/content/content.fake';
import { church as meadow } from '@/server/churches/meadow/church';
import { contentFile } from '@/server/content/contentFile';
import { card, list, page } from '@/server/content/source';
import type { Row, Rows } from '@/server/content/tables';
import { listId, openApp } from './openApp';

/**
 * This page is in the first tab, so its row is on show as soon as the tabs have loaded.
 */
const seeds = page('Seeds', {});
const tabs = [
  list('Talks', {}, [seeds, page('Rain', {})]),
  list('About', {}, [page('Us', {}), page('You', {})]),
];

/**
 * The change function gets the generated rows and edits them in place. Home is empty unless a test
 * passes cards.
 */
function publishDamaged(change: (rows: Rows) => void, home: ReturnType<typeof card>[] = []) {
  startWithContent(contentFile({ ...meadow, campuses: [], home, tabs }, { now: new Date(), change }));
}

const inEveryRow = (values: Row) => (rows: Rows) => {
  for (const row of [...rows.items, ...rows.containers]) Object.assign(row, values);
};

/**
 * Each picture size holds a different wrong type: a number, an object, an array and a boolean.
 */
const oddPictures = inEveryRow({
  template: 'list-72dp-thumb',
  images: JSON.stringify([{ sqr: 7, lmw: { url: 'x' }, nat: ['x'], dhs: true }]),
});

/**
 * Rows with the same id are dropped first, so the damaged value is the only one for that setting.
 */
const setting = (id: string, val: string, val_type: string) => (rows: Rows) => {
  rows.settings = [...rows.settings.filter(row => row.id !== id), { id, val, val_type, enabled: 1 }];
};

/**
 * The copy points to the same child as the first link and differs only in its position.
 */
function listTabTwice({ container_children: links }: Rows) {
  links.push({ ...links.find(({ child }) => child === listId('Talks')), position: 9 });
}

test.each([
  ['picture addresses that are no text', oddPictures],
  ['a tab listed twice', listTabTwice],
  ['a logo address that is a number', setting('app.branded_header_url', '5', 'number')],
])('%s: the tabs and their rows are shown', async (_, damage) => {
  publishDamaged(damage);
  await openApp().loadTabs();
  expect(await screen.findByText('Seeds')).toBeVisible();
  const shownTabs = screen.getAllByLabelText(/^(Talks|About)$/);
  // The exact list also catches duplicates: a second Talks tab would make it three entries long.
  expect(shownTabs.map(({ props }) => props.accessibilityLabel ?? props['aria-label'])).toEqual([
    'Talks',
    'About',
  ]);
  // The fake picture accepts any source; the real ones throw.
  const sources = screen.UNSAFE_root.findAll(({ props }) => props.source?.uri !== undefined);
  // A null address would fail here too, since only an undefined one is left out of the sources.
  expect(sources.filter(({ props }) => typeof props.source.uri !== 'string')).toHaveLength(0);
});

test('a home card has no picture address that is no text', async () => {
  publishDamaged(oddPictures, [card('Seeds')]);
  expect(await new CardsDao().getCards()).toMatchObject([{ imageUrl: null, containerImageUrl: null }]);
});

test('a blob in place of a text counts as missing', async () => {
  publishDamaged(inEveryRow({ template: Buffer.from('list') as never }));
  // Both tabs must still be there with their names; only the template is lost.
  expect(await new ContainerChildrenDao().getRoots()).toMatchObject([
    { name: 'Talks', template: null },
    { name: 'About', template: null },
  ]);
});
