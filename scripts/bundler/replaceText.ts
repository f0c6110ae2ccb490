// Replaces text in a package's file while it is bundled, and fails the build when an update has changed that text.
import type { Plugin } from 'rolldown';

export const replaceText = (file: RegExp, text: string, replacement: string): Plugin => ({
  name: 'replace text',
  transform: {
    filter: { id: file },
    handler(code, id) {
      if (!code.includes(text)) this.error(`${id} no longer contains ${text}`);
      return code.replace(text, () => replacement);
    },
  },
});
