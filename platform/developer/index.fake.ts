import type { Developer } from './types';

const listeners = new Set<() => void>();

export const fakeDeveloper = {
  requestMenu() {
    for (const open of [...listeners]) open();
  },
};

export const developer: Developer = {
  inspectorUrl: 'http://inspector.example',
  onMenuRequest(open) {
    listeners.add(open);
    return () => listeners.delete(open);
  },
};
