import type { Ref } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { CachedPicture } from '@/platform/ui/picture';
import { PressArea } from './PressArea';

interface Props {
  uri: string;
  onPress?: () => void;
  imageRef?: Ref<View>;
}

/** A full-screen image on a dark background. */
export function ImageModalView({ uri, onPress, imageRef }: Props) {
  const { width } = useWindowDimensions();
  return (
    <PressArea label="Close" onPress={onPress} style={styles.layer}>
      <View ref={imageRef}>
        <CachedPicture source={{ uri }} style={{ width, height: width }} />
      </View>
    </PressArea>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'center', backgroundColor: Colors.BLACK_ALPHA_80 },
});
