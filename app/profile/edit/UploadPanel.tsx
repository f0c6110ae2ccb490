// The frame of the editor's picture panels: a gray band with the camera button in its corner.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CameraButton } from '@/app/design/buttons/CameraButton';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { ProfilePicturesTabHeight } from '@/app/profile/names';

export interface UploadPanelProps {
  /** True when online. */
  networkStatus: boolean;
  onPressCamera(): void;
}

export function UploadPanel({
  networkStatus,
  onPressCamera,
  children,
}: UploadPanelProps & { children: ReactNode }) {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.panel}>
      {children}
      <View style={styles.camera}>
        <CameraButton disabled={!networkStatus} onPress={() => onPressCamera()} />
      </View>
    </View>
  );
}

const createStyles = ({ isDarkMode }: Theme) =>
  StyleSheet.create({
    panel: {
      height: ProfilePicturesTabHeight,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: isDarkMode ? Colors.GREY_DARK_300 : Colors.GREY_LIGHT_300,
    },
    camera: { position: 'absolute', right: 15, bottom: 15 },
  });
