// biome-ignore lint/correctness/useReactNativePlatformComponents: only loaded when an iPhone asks for it
import { ActionSheetIOS, Alert as NativeAlert } from 'react-native';
import { DeviceUtil } from '@/platform/device';
import { showAndroidActionSheet } from './AndroidActionSheet';
import type { ActionSheet, Alert } from './types';

export const alert: Alert = (title, message, buttons, options) =>
  NativeAlert.alert(title, message, buttons, options);

export const actionSheet: ActionSheet = (options, onChoose) =>
  DeviceUtil.os === 'ios'
    ? ActionSheetIOS.showActionSheetWithOptions(options, onChoose)
    : showAndroidActionSheet(options, onChoose);
