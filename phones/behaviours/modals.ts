// What may cover the app, and when.
import type { Behaviour } from './checkBehaviours';

export const modals: Behaviour[] = [
  {
    rule: "UIKit refuses a second modal while a presentation or a dismissal is under way, and React Native doesn't try again.",
    files: {
      'react-native/React/Fabric/Mounting/ComponentViews/Modal/RCTModalHostViewComponentView.mm':
        '7d7e13e8e871f886',
    },
  },
  {
    rule: "An iPhone's photo picker hands over the photo before its dismissal has ended.",
    files: {
      'expo-image-picker/ios/ImagePickerHandler.swift': '7c6dbec566169d4e',
    },
  },
];
