import { View } from 'react-native';
import type { RequestCamera, ScannerView } from './types';

export const fakeScanner = {
  isCameraAllowed: true,
  /** Holds a code in front of the camera. */
  scan: (_text: string) => {},
  reset: () => void Object.assign(fakeScanner, { isCameraAllowed: true }),
};

export const requestCamera: RequestCamera = async () => fakeScanner.isCameraAllowed;

export const Scanner: ScannerView = ({ onScan }) => {
  fakeScanner.scan = onScan;
  return <View testID="scanner" />;
};
