// In a browser: a text field stands in for the camera.
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { cameraPermission } from '@/platform/permissions/names';
import { phone } from '@/platform/simulated/phone';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';
import type { RequestCamera, ScannerView } from './types';

export const requestCamera: RequestCamera = () => phone.requestPermission(cameraPermission);

export const Scanner: ScannerView = ({ onScan, exampleText }) => {
  const [text, setText] = useState(exampleText);
  return (
    <View style={styles.picture}>
      <Text style={styles.title}>Text of the QR code</Text>
      <TextInput
        accessibilityLabel="Text of the QR code"
        multiline
        numberOfLines={10}
        spellCheck={false}
        value={text}
        onChangeText={setText}
        style={styles.field}
      />
      <TouchableOpacity accessibilityRole="button" onPress={() => onScan(text)} style={styles.button}>
        <Text style={styles.buttonText}>Scan</Text>
      </TouchableOpacity>
    </View>
  );
};

const styles = StyleSheet.create({
  picture: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    gap: 16,
    padding: 24,
    backgroundColor: '#1C1D20',
  },
  title: { fontSize: 16, color: '#FFFFFF' },
  field: {
    padding: 12,
    borderWidth: 1,
    borderColor: '#8A8F98',
    borderRadius: 10,
    fontFamily: 'monospace',
    fontSize: 13,
    color: '#FFFFFF',
    backgroundColor: '#000000',
  },
  button: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: '#FFFFFF',
  },
  buttonText: { fontSize: 16, fontWeight: '600', color: '#000000' },
});
