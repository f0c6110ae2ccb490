// The home screen's place: what its cards will be about, and looking for newer content.
import { StyleSheet, View } from 'react-native';
import { FlatButton } from '../../design/buttons/FlatButton';
import type { ContainerProps } from '../../navigation/containerProps';
import { ListHeader } from '../../navigation/ListHeader';
import { MissingNotice } from '../../navigation/MissingPart';
import { Templates } from '../../navigation/names';
import { UuidListView } from '../../navigation/TemplateListView';
import { useAppDispatch, useAppSelector } from '../../shell/hooks';
import { getPullToRefreshError, isPullingToRefresh } from '../../tenant/contentDb';
import { type Card, pullToRefresh } from '../cards';

const rowOf = (card: Card) => ({
  uuid: card.uuid,
  type: 'item',
  name: card.title || card.itemName,
  subtitle: card.subtitle || card.itemSubtitle,
  images: card.itemImages,
  parentImages: JSON.stringify([{ sqr: card.containerImageUrl }]),
});

export function HomeScreen({ icon, name, cards = [], settings, open }: ContainerProps) {
  return (
    <UuidListView
      data={cards.map(rowOf)}
      template={Templates.THUMB_SQUARE}
      settings={settings}
      onRowPress={row => open(row)}
      renderFeatured={() => (
        <View style={styles.top}>
          <MissingNotice icon={icon} name={name} />
          <RefreshButton />
          <ListHeader title="What will stand here" containerStyle={styles.heading} />
        </View>
      )}
    />
  );
}

function RefreshButton() {
  const dispatch = useAppDispatch();
  return (
    <FlatButton
      label={useAppSelector(getPullToRefreshError) ?? 'Look for new content'}
      isLoading={useAppSelector(isPullingToRefresh)}
      onPress={() => dispatch(pullToRefresh())}
      containerStyle={styles.refresh}
    />
  );
}

const styles = StyleSheet.create({
  top: { paddingTop: 32, gap: 8 },
  refresh: { alignSelf: 'center' },
  heading: { marginTop: 20, marginBottom: 0, marginHorizontal: 16 },
});
