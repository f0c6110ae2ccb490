// Where the platforms differ about files.
import type { Behaviour } from './checkBehaviours';

export const files: Behaviour[] = [
  {
    rule: "Without a connection, an iPhone's download waits for one, unless its session is a foreground one.",
    files: {
      'expo-file-system/ios/Legacy/NetworkingHelpers.swift': '7241410030775035',
    },
  },
  {
    rule: "Android fails to delete what isn't there; an iPhone doesn't.",
    files: {
      'react-native-blob-util/android/src/main/java/com/ReactNativeBlobUtil/ReactNativeBlobUtilFS.java':
        '0759a86b7d70700e',
      'react-native-blob-util/ios/ReactNativeBlobUtil/ReactNativeBlobUtil.mm': 'a9a34f287a3261a9',
    },
  },
  {
    rule: "A picture can't be cropped to more than its own size.",
    files: {
      'expo-image-manipulator/ios/Transformers/ImageCropTransformer.swift': '46e5499e382c3aee',
    },
  },
  {
    rule: 'A PDF tells what happens to it in one text, with its parts between bars: `loadComplete|pages|width|height|contents`.',
    files: {
      'react-native-pdf/android/src/main/java/org/wonday/pdf/PdfView.java': '800de8b269de239c',
      'react-native-pdf/ios/RNPDFPdf/RNPDFPdfView.mm': '7ff50125f37b8b9c',
    },
  },
];
