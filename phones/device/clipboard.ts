import type { Subject } from '@/phones/types';

declare module '@/phones/types' {
  interface Controls {
    readClipboard(): string;
  }
}

export const clipboard: Subject = ({ os }) => {
  let text = '';
  return {
    controls: { readClipboard: () => text },
    expo: {
      ExpoClipboard: {
        ...(os === 'ios' && { isPasteButtonAvailable: true }),
        getStringAsync: async () => text,
        async setStringAsync(content: string) {
          text = content;
          return true;
        },
      },
    },
  };
};
