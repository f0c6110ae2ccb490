import { Camera, CameraView } from 'expo-camera';
import { StyleSheet } from 'react-native';
import type { RequestCamera, ScannerView } from './types';

export const requestCamera: RequestCamera = async () =>
  (await Camera.requestCameraPermissionsAsync()).granted;

export const Scanner: ScannerView = ({ onScan }) => (
  <CameraView
    style={StyleSheet.absoluteFill}
    barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
    onBarcodeScanned={({ data }) => onScan(data)}
  />
);
