// Connects the home screen to the store, and handles the presses on its cards.
import { useScrollToTop } from '@react-navigation/native';
import { bindActionCreators } from '@reduxjs/toolkit';
import type { FlashListRef } from '@shopify/flash-list';
import { useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { shareContent } from '@/app/content/actions/shareContent';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { bookmarkSignIn } from '@/app/giving/bookmarks/bookmarkInputs';
import { playAudio } from '@/app/media/audio/audioPlayer';
import { openVideoModal } from '@/app/media/video/openVideoModal';
import type { ContainerProps } from '@/app/navigation/containerProps';
import { BottomToast } from '@/app/navigation/toast/BottomToast';
import { ContainerChildrenDao } from '@/app/storage/content/ContainerChildrenDao';
import {
  getPullToRefreshError,
  isPullingToRefresh,
  setPullToRefreshError,
  updatedAt,
} from '@/app/tenant/contentDb';
import { getCards } from './cardSelectors';
import { type Card, pullToRefresh } from './cardsSlice';
import { DynamicHomeScreen } from './DynamicHomeScreen';
import { getCardPropsSelector } from './getCardPropsSelector';

const source = 'dynamic';

export function DynamicHomeContainer({ open, navigation }: ContainerProps) {
  const dispatch = useAppDispatch();
  const cards = useAppSelector(getCards);
  const getCardProps = useAppSelector(getCardPropsSelector);
  const isRefreshing = useAppSelector(isPullingToRefresh);
  const lastUpdate = useAppSelector(updatedAt);
  const refreshError = useAppSelector(getPullToRefreshError);
  const cardActions = useMemo(() => bindActionCreators({ playAudio, openVideoModal }, dispatch), [dispatch]);

  // A press on the active tab scrolls to the top.
  const scrollRef = useRef<FlashListRef<Card>>(null);
  useScrollToTop(scrollRef);

  const openItem = ({ itemUuid, itemName }: Card) =>
    open({ uuid: itemUuid, type: 'item', source, name: itemName });

  async function openCategory(card: Card) {
    // The rows are unordered, and include the card's own link.
    const parents = await new ContainerChildrenDao().getParents(card.uuid);
    if (!navigation.isFocused()) return;
    const category = parents?.find(({ uuid }) => uuid === card.containerUuid);
    if (category?.type) open({ ...category, type: category.type, source });
    else openItem(card);
  }

  return (
    <View style={styles.screen}>
      <DynamicHomeScreen
        scrollRef={scrollRef}
        cards={cards}
        getCardProps={getCardProps}
        cardActions={cardActions}
        renderFooter={cards.length > 1}
        isPullingToRefresh={isRefreshing}
        updatedAt={lastUpdate}
        pullToRefreshError={refreshError}
        onRefresh={() => dispatch(pullToRefresh())}
        onDismissPullToRefreshError={() => dispatch(setPullToRefreshError(null))}
        onPressCard={openItem}
        onPressCategory={openCategory}
        onPressShare={card => shareContent({ item: card.itemUuid, uuids: card.sharingProperties })}
        onBookmarkSignIn={inputs => dispatch(bookmarkSignIn(inputs))}
      />
      <BottomToast />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
