// The current app and bundle versions: the caller's own, until newer ones are announced.
import { html } from 'hono/html';
import type { VersionRecord } from '@/app/services/mobile/versions';
import type { Switches } from '@/server/world';

interface Running {
  origin: string;
  version: string;
  /** Also the name of the built-in script bundle. */
  shell: string;
}

export function announced({ app, bundle }: Switches, { origin, version, shell }: Running): VersionRecord {
  const name = bundle?.version ?? shell;
  const bundleFor = (os: string) => `${origin}/mobile/bundles/${os}/${encodeURIComponent(name)}`;
  return {
    app_version: app?.version ?? version,
    ios_store_url: `${origin}/mobile/store`,
    android_store_url: `${origin}/mobile/store`,
    force_bundle_update: bundle?.forced ?? false,
    bundle_version: name,
    bundle_url_ios: bundleFor('ios'),
    bundle_url_android: bundleFor('android'),
  };
}

/** Where "Update" leads. */
export const storePage = ({ app }: Switches) => html`<!doctype html>
  <html lang="en">
    <head>
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width, initial-scale=1" />
      <title>App store</title>
    </head>
    <body>
      <h1>App store</h1>
      <p>A phone would install ${app ? `version ${app.version}` : 'the newest version'} from here.</p>
    </body>
  </html>`;
