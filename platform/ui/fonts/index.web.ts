// In a browser: the CSS Font Loading API.
import { getAssetUrl } from '@/platform/ui/assetUrl';
import type { Fonts } from './types';

const loaded = new Set<string>();

export const fonts: Fonts = {
  isLoaded: name => loaded.has(name),
  async load(name, file) {
    if (loaded.has(name)) return;
    // A face that has failed stays failed, so each attempt creates its own.
    const face = await new FontFace(name, `url("${getAssetUrl(file)}")`).load();
    document.fonts.add(face);
    loaded.add(name);
  },
};
