// The header of the "detail-square" template.
import { StyleSheet, View } from 'react-native';
import { getHeaderImageProps, type PictureHeaderProps } from './headerProps';
import { ItemHeaderTitle } from './ItemHeaderTitle';
import { SquareHeaderImage } from './SquareHeaderImage';

interface Props extends PictureHeaderProps {
  videoThumbUrl?: string | null;
  audio?: boolean;
}

export const DetailSquareItemHeader = (props: Props) => (
  <View>
    <SquareHeaderImage
      {...getHeaderImageProps(props)}
      isAudio={props.audio}
      videoThumbUrl={props.videoThumbUrl}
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
  title: { alignItems: 'center', paddingTop: 0 },
  text: { textAlign: 'center' },
});
