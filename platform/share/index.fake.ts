import type { SharedFile, ShareResult, ShareSheet } from './types';

export const fakeShare = {
  /** What the sheet was opened with. */
  texts: [] as string[],
  files: [] as SharedFile[],
  /** How the sheet closes. */
  outcome: { app: 'Mail' } as ShareResult | Error,
  reset() {
    fakeShare.texts = [];
    fakeShare.files = [];
    fakeShare.outcome = { app: 'Mail' };
  },
};

async function present<Content>(shown: Content[], content: Content) {
  shown.push(content);
  if (fakeShare.outcome instanceof Error) throw fakeShare.outcome;
  return fakeShare.outcome;
}

export const share: ShareSheet = {
  shareText: message => present(fakeShare.texts, message),
  shareFile: file => present(fakeShare.files, file),
};
