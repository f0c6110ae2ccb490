// A cell of the home list: builds one card's props and picks its component by the card's type.
import { memo } from 'react';
import type { BookmarkInputs } from '@/app/giving/bookmarks/bookmarkInputs';
import { useThrottled } from '@/app/navigation/headers/useThrottled';
import type { VideoModalParams } from '@/app/navigation/navigation';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { useAtPresent } from '@/platform/appState/useAtPresent';
import { CardWithParts } from './cards/CardWithParts';
import { CardType, type CardValues } from './cards/cardProps';
import { DefaultCard } from './cards/DefaultCard';
import { EventCard } from './cards/EventCard';
import { ImpactCard } from './cards/ImpactCard';
import { IntroCard } from './cards/IntroCard';
import { SpecialCard } from './cards/SpecialCard';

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

const ownCellTypes: string[] = [CardType.IMPACT, CardType.EVENT, CardType.SPECIAL, CardType.INTRO];

/** All types that render as a default card share one, so that they can recycle each other's cells. */
export const getCellType = (cardType?: string | null) =>
  cardType && ownCellTypes.includes(cardType) ? cardType : CardType.DEFAULT;

function findCard(cardType: string) {
  switch (cardType) {
    case CardType.EVENT:
      return EventCard;
    case CardType.SPECIAL:
      return SpecialCard;
    case CardType.INTRO:
      return IntroCard;
    default:
      return DefaultCard;
  }
}

export const CardSwitch = memo(function CardSwitch(props: CardSwitchProps) {
  const { uuid, isFirst, viewablePercentage, getCardProps, cardActions, onPress, onPressCategory } = props;
  const values = getCardProps(uuid, isFirst);
  const cardAge = useAtPresent(() => values.cardAge);
  const eventLabel = useAtPresent(() => values.eventLabel);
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
  return (
    <CardWithParts
      {...values}
      cardAge={cardAge}
      eventLabel={eventLabel}
      Card={findCard(values.cardType)}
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
