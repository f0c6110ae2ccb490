// The camera as a scanner of codes, by expo-camera.
import type { Subject, ViewNode } from '@/phones/types';
import { createPermission } from './permissions';

/**
 * Lets a test show a QR code to the app. The subject remembers the camera view that mounted last
 * and tells it at once that the camera is ready; a shown code then goes to that view as a scan
 * event.
 */
declare module '@/phones/types' {
  interface Controls {
    /** Holds a QR code before the camera. */
    showCode(data: string): void;
  }
}

export const scanner: Subject = phone => {
  const { views, fail } = phone;
  const permission = createPermission(phone, 'CAMERA');
  let camera: ViewNode | undefined;
  views.onMount(/ExpoCamera/, node => {
    camera = node;
    views.send(node, 'topCameraReady');
  });
  return {
    controls: {
      showCode(data) {
        // Looked up again by its tag, because the remembered view may have left the screen since
        // it mounted.
        const node = camera && views.find(camera.tag);
        if (!node) return fail(new Error('The camera is off'));
        views.send(node, 'topBarcodeScanned', { type: 'qr', data, cornerPoints: [] });
      },
    },
    expo: {
      ExpoCamera: {
        isModernBarcodeScannerAvailable: true,
        isDocumentScannerAvailable: true,
        toggleRecordingAsyncAvailable: true,
        getCameraPermissionsAsync: async () => permission.get(),
        requestCameraPermissionsAsync: async () => permission.ask(),
      },
    },
  };
};
