// A cell of the home list: builds one card's props and picks its component by the card's type.
import { type ComponentType, memo } from 'react';
import type { BookmarkInputs } from '@/app/giving/bookmarks/bookmarkInputs';
import { useThrottled } from '@/app/navigation/headers/useThrottled';
import type { VideoModalParams } from '@/app/navigation/navigation';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { type CardProps, CardType, type CardValues } from './cards/cardProps';
import { DefaultCard } from './cards/DefaultCard';
import { EventCard } from './cards/EventCard';
import { ImpactCard } from './cards/ImpactCard';
import { IntroCard } from './cards/IntroCard';
import { SpecialCard } from './cards/SpecialCard';
import { withCardParts } from './cards/withCardParts';

export interface CardActions {
  playAudio(uuid: string, url: null, source: string): void;
  openVideoModal(params: VideoModalParams): void;
}

export interface CardSwitchProps {
  uuid: string;
  isFirst: boolean;
  /** 100 once the card has been fully visible, 0 before. */
  viewablePercentage: number;
  getCardProps(uuid: string, isFirst: boolean): CardValues;
  cardActions: CardActions;
  onPress(): void;
  onPressCategory(): void;
  onPressShare(): void;
  onBookmarkSignIn(inputs: BookmarkInputs): void;
}

const Default = withCardParts(DefaultCard);
const cardsByType = new Map<string, ComponentType<CardProps>>([
  [CardType.EVENT, withCardParts(EventCard)],
  [CardType.SPECIAL, withCardParts(SpecialCard)],
  [CardType.INTRO, withCardParts(IntroCard)],
]);

/** All types that render as a default card share one, so that they can recycle each other's cells. */
export const getCellType = (cardType?: string | null) =>
  cardType && (cardType === CardType.IMPACT || cardsByType.has(cardType)) ? cardType : CardType.DEFAULT;

export const CardSwitch = memo(function CardSwitch(props: CardSwitchProps) {
  const { uuid, isFirst, viewablePercentage, getCardProps, cardActions, onPress, onPressCategory } = props;
  const values = getCardProps(uuid, isFirst);
  // `getCardProps` changes with any card. With stable callbacks, only the card whose values differ re-renders.
  const onPressCard = useThrottled(onPress);
  const onPressFooter = useThrottled(values.cardType === CardType.EVENT ? onPress : onPressCategory);
  const onPressShare = useStableCallback(props.onPressShare);
  const onBookmarkSignIn = useStableCallback(props.onBookmarkSignIn);
  const onPlayAudio = useStableCallback(() => cardActions.playAudio(uuid, null, 'DynamicHomeScreen'));
  const onPlayVideo = useStableCallback(() => cardActions.openVideoModal({ uuid }));

  if (values.cardType === CardType.IMPACT) {
    return (
      <ImpactCard
        uuid={uuid}
        isFirst={isFirst}
        onPressCard={onPressCard}
        actionButtonText={values.actionButtonText}
        actionButtonBgColor={values.actionButtonBgColor}
        previewBgColor={values.previewBgColor}
        previewUri={values.previewUri}
        title={values.title}
        featured={values.featured}
        description={values.description}
        keyMetrics={values.keyMetrics}
        showKeyMetrics={values.showKeyMetrics !== false}
        showTitle={values.showTitle !== false}
        viewablePercentage={viewablePercentage}
      />
    );
  }
  const Card = cardsByType.get(values.cardType) ?? Default;
  return (
    <Card
      {...values}
      uuid={uuid}
      isFirst={isFirst}
      onPressCard={onPressCard}
      onPressFooter={onPressFooter}
      onPressShare={onPressShare}
      onPlayAudio={onPlayAudio}
      onPlayVideo={onPlayVideo}
      onBookmarkSignIn={onBookmarkSignIn}
    />
  );
});
