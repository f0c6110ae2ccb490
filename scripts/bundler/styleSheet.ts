// Joins the imported CSS files into one style sheet, since Rolldown bundles only script.
import { readFileSync } from 'node:fs';
import type { Plugin, PluginContext } from 'rolldown';
import { hashedName } from './paths';

/** In the order of their imports, so that a file can override the ones imported before it. */
function importedStyles(context: PluginContext, entries: string[]): string[] {
  const seen = new Set<string>();
  const pending = [...entries];
  function visit(id: string) {
    if (seen.has(id)) return;
    seen.add(id);
    const module = context.getModuleInfo(id);
    module?.importedIds.forEach(visit);
    pending.push(...(module?.dynamicallyImportedIds ?? []));
  }
  for (const id of pending) visit(id);
  return [...seen].filter(id => id.endsWith('.css'));
}

export const styleSheet = (): Plugin => ({
  name: 'style sheet',
  load: { filter: { id: /\.css$/ }, handler: () => ({ code: '', moduleType: 'js' }) },
  generateBundle() {
    const entries = [...this.getModuleIds()].filter(id => this.getModuleInfo(id)?.isEntry);
    const source = importedStyles(this, entries)
      .map(file => readFileSync(file, 'utf8'))
      .join('\n');
    if (source) this.emitFile({ type: 'asset', fileName: hashedName('style.css', source), source });
  },
});
