// The app's own Swift module, in `iphone/`. Only iOS links it.
import { requireOptionalNativeModule } from 'expo';

interface IphoneModule {
  /** The outputs of the audio route; "onRouteChange" tells of each change. */
  getOutputs(): { deviceName: string; portType: string }[];
  addListener(name: 'onRouteChange', listener: () => void): { remove(): void };
  /** Keeps a file out of iCloud's backups, also after it has moved. */
  excludeFromBackup(url: string): Promise<void>;
  /** Null for the app's own icon. */
  getIconName(): Promise<string | null>;
  setIconName(name: string | null): Promise<void>;
}

/** Null on Android. */
export const iphone = requireOptionalNativeModule<IphoneModule>('Iphone');
