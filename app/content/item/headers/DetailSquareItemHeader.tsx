// The header of the "detail-square" template: a small square picture above a centered title.
import { StyleSheet, View } from 'react-native';
import { HeaderPicture } from './HeaderPicture';
import { getHeaderImageProps, type PictureHeaderProps } from './headerProps';
import { ItemHeaderTitle } from './ItemHeaderTitle';

interface Props extends PictureHeaderProps {
  videoThumbUrl?: string | null;
  audio?: boolean;
}

export const DetailSquareItemHeader = (props: Props) => (
  <View>
    <HeaderPicture
      {...getHeaderImageProps(props)}
      isAudio={props.audio}
      videoThumbUrl={props.videoThumbUrl}
      format="sqr"
      placeholderHeight={130}
      style={styles.picture}
    />
    <ItemHeaderTitle
      {...props}
      containerStyle={styles.title}
      titleStyle={styles.text}
      subtitleStyle={styles.text}
    />
  </View>
);

const styles = StyleSheet.create({
  picture: { width: 100, height: 100, marginVertical: 20, alignSelf: 'center' },
  title: { alignItems: 'center', paddingTop: 0 },
  text: { textAlign: 'center' },
});
