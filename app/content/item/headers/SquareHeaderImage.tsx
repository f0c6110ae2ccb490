// The small square picture above a centered title.
import { StyleSheet } from 'react-native';
import { HeaderPicture } from './HeaderPicture';
import type { HeaderImageProps } from './headerProps';

export const SquareHeaderImage = (props: HeaderImageProps) => (
  <HeaderPicture {...props} format="sqr" placeholderHeight={130} style={styles.picture} />
);

const styles = StyleSheet.create({
  picture: { width: 100, height: 100, marginVertical: 20, alignSelf: 'center' },
});
