// Gives each group of icon outlines (app/design/icons/tables/groups) its own copy of its pieces. Rolldown puts a module
// into one chunk only, so a group would otherwise request the chunk of each piece.
import { readFileSync } from 'node:fs';
import type { Plugin } from 'rolldown';

const suffix = '?grouped';

export const copiedOutlines: Plugin = {
  name: 'copied outlines',
  resolveId: {
    filter: { id: /\/outlines-\w+\.json$/ },
    async handler(request, importer, { kind }) {
      if (kind !== 'import-statement') return null;
      const resolved = await this.resolve(request, importer, { skipSelf: true });
      return resolved && resolved.id + suffix;
    },
  },
  load: {
    filter: { id: /\?grouped$/ },
    handler: id => ({ code: readFileSync(id.slice(0, -suffix.length), 'utf8'), moduleType: 'json' }),
  },
};
