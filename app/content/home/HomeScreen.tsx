// Interim home screen: lists the cards' subjects and checks for newer content.
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { FlatButton } from '@/app/design/buttons/FlatButton';
import { ListHeader } from '@/app/lists/ListHeader';
import { UuidListView } from '@/app/lists/TemplateListView';
import type { ContainerProps } from '@/app/navigation/containerProps';
import { Templates } from '@/app/navigation/names';
import { PlaceholderNotice } from '@/app/navigation/PlaceholderScreen';
import { getPullToRefreshError, isPullingToRefresh } from '@/app/tenant/contentDb';
import { type Card, pullToRefresh } from './cardsSlice';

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
          <PlaceholderNotice icon={icon} name={name} />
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
