// What the app's own Swift module does: `platform/native/iphone/ios/IphoneModule.swift`.
import { existsSync } from 'node:fs';
import type { Subject } from '@/phones/types';
import { toPath } from './paths';

declare module '@/phones/types' {
  interface Controls {
    /** Sends the sound to an AirPlay speaker; without a name, back to the phone. */
    chooseSpeaker(name?: string): void;
  }
}

export const iphone: Subject = ({ os, emitExpo }) => {
  if (os !== 'ios') return {};
  let speaker: string | undefined;
  let icon: string | null = null;
  return {
    controls: {
      chooseSpeaker(name) {
        speaker = name;
        emitExpo('Iphone', 'onRouteChange');
      },
    },
    expo: {
      Iphone: {
        getOutputs: () => [
          speaker
            ? { deviceName: speaker, portType: 'AirPlay' }
            : { deviceName: 'iPhone', portType: 'Speaker' },
        ],
        async excludeFromBackup(uri: string) {
          if (!existsSync(toPath(uri))) throw new Error(`There is no file at ${uri}`);
        },
        getIconName: async () => icon,
        setIconName: async (name: string | null) => {
          icon = name;
        },
      },
    },
  };
};
