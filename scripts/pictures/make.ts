// Draws the demo churches' pictures into server/pictures. A picture is a file here: its folder names the church,
// its own name the picture.
//   npx tsx scripts/pictures/make.ts [church[/picture]] …

import { mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { root } from '@/scripts/bundler/paths';
import { slug } from '@/server/content/addresses';
import { demoChurches } from '@/server/content/demoChurches';
import type { Church } from '@/server/content/source';
import { Easel } from './kit/easel';
import type { Drawing } from './kit/sheet';
import { churchLogos, squareIcon, wideLogo } from './logos';
import { peopleIn, portrait } from './people';

const wanted = process.argv.slice(2);
/**
 * Without arguments everything is wanted. Otherwise an argument matches as a plain prefix, so
 * `grace` also selects `gracehill/…`, while `grace/` selects that one church.
 */
const isWanted = (name: string) => wanted.length === 0 || wanted.some(start => name.startsWith(start));

const renditions = { lmw: [1200, 675], sqr: [600, 600], og: [1000, 525], dhs: [900, 675] } as const;
const poster = { nat: [800, 1000] } as const;
/**
 * Shares the key `nat` with `poster`, so a picture gets one or the other under the same file name.
 */
const view = { nat: [1000, 667] } as const;

/**
 * `name` may contain folders; missing ones are created, and an existing picture is overwritten.
 */
function save(name: string, data: Buffer) {
  const file = join(root, 'server/pictures', name);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, data);
}

async function drawChurch(easel: Easel, church: string) {
  // Each entry of the folder counts as a picture, so a helper module placed there would be drawn
  // too.
  const files = readdirSync(join(__dirname, church)).map(file => file.replace('.ts', ''));
  for (const picture of files.filter(file => isWanted(`${church}/${file}`))) {
    // Imported only after the filter, so unwanted pictures are not even loaded. The cast checks
    // nothing: a module has to export `draw` itself.
    const { draw } = (await import(`./${church}/${picture}`)) as { draw: Drawing };
    // The file name decides the shape: `poster-a-bruised-reed` gets a `nat` of 800 by 1000,
    // `gravel-lane` one of 1000 by 667.
    const all = { ...renditions, ...(/^(series|poster)-/.test(picture) ? poster : view) };
    for (const [rendition, [width, height]] of Object.entries(all)) {
      save(`${church}/${picture}/${rendition}.jpg`, await easel.photograph(draw, width, height));
    }
  }
}

/** Two letters on one colour need no more pixels than a row shows: 216 for its 72 points. */
async function drawPeople(easel: Easel, { keyword, tabs }: Church) {
  for (const name of peopleIn(tabs)) {
    const picture = `${keyword}/${slug(name)}`;
    if (!isWanted(picture)) continue;
    for (const [rendition, size] of Object.entries({ ...renditions, ...view })) {
      // 600 by 600 becomes 216 by 216, and 1000 by 667 becomes 360 by 240; rounding keeps the
      // sizes whole.
      const [width, height] = size.map(length => Math.round(length * 0.36)) as [number, number];
      save(`${picture}/${rendition}.jpg`, await easel.photograph(portrait(name), width, height));
    }
  }
}

async function drawAll() {
  // One easel serves the whole run, and every picture is awaited before the next begins.
  const easel = await Easel.open();
  for (const church of demoChurches) await drawPeople(easel, church);
  for (const [church, logo] of Object.entries(churchLogos)) {
    // Each key of `churchLogos` must also be the name of a folder here, or reading it throws and
    // ends the run.
    await drawChurch(easel, church);
    if (!isWanted(`${church}/logo`)) continue;
    save(`${church}/logo.png`, await easel.paint(wideLogo(logo, 'light'), 960, 240));
    save(`${church}/logo-dark.png`, await easel.paint(wideLogo(logo, 'dark'), 960, 240));
    save(`${church}/icon.png`, await easel.paint(squareIcon(logo), 512, 512));
  }
  await easel.close();
}

drawAll().catch(error => {
  console.error(error);
  process.exit(1);
});
