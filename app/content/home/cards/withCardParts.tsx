// Splits a card's props into those of its header, preview, body and footer.
import { type ComponentType, memo } from 'react';
import type { BodyProps } from './Body';
import type { CardProps } from './cardProps';
import type { FooterProps } from './Footer';
import type { HeaderProps } from './Header';
import type { PreviewProps } from './Preview';

export interface CardPartsProps
  extends Pick<CardProps, 'uuid' | 'isFirst' | 'fullWidth' | 'showFooter' | 'onBookmarkSignIn'> {
  getHeaderProps(): HeaderProps;
  getPreviewProps(): PreviewProps;
  getBodyProps(): BodyProps;
  getFooterProps(): FooterProps;
}

/** Call it once per card type, outside of render. */
export const withCardParts = (Card: ComponentType<CardPartsProps>) =>
  memo(function CardWithParts(card: CardProps) {
    return (
      <Card
        uuid={card.uuid}
        isFirst={card.isFirst}
        fullWidth={card.fullWidth}
        showFooter={card.showFooter}
        onBookmarkSignIn={card.onBookmarkSignIn}
        getHeaderProps={() => ({ label: card.eventLabel, bgColor: card.headerBgColor })}
        getPreviewProps={() => toPreviewProps(card)}
        getBodyProps={() => toBodyProps(card)}
        getFooterProps={() => toFooterProps(card)}
      />
    );
  });

const toPreviewProps = (card: CardProps): PreviewProps => ({
  imageUri: card.previewUri,
  previewBgColor: card.previewBgColor,
  width: card.width,
  height: card.height,
  isFirst: card.isFirst,
  featured: card.featured,
  featuredLabel: card.featuredLabel,
  videoStatus: card.videoStatus,
  audioStatus: card.audioStatus,
  videoUrl: card.videoUrl,
  onPressCard: card.onPressCard,
  onPlayAudio: card.onPlayAudio,
  onPlayVideo: card.onPlayVideo,
});

const toBodyProps = (card: CardProps): BodyProps => ({
  cardType: card.cardType,
  title: card.title,
  subtitle: card.subtitle,
  description: card.description,
  location: card.location,
  date: card.date,
  timeframe: card.timeframe,
  featured: card.featured,
  actionButtonText: card.actionButtonText,
  actionButtonBgColor: card.actionButtonBgColor,
  showBookmark: card.showBookmark,
  applicationUuid: card.applicationUuid,
  bookmarkInputs: card.bookmarkInputs,
  onPressCard: card.onPressCard,
  onPressActionButton: card.onPressCard,
});

const toFooterProps = (card: CardProps): FooterProps => ({
  age: card.cardAge,
  label: card.footerLabel,
  sharable: !!card.sharable,
  fullWidth: card.fullWidth,
  onPressLabel: card.onPressFooter,
  onPressShare: card.onPressShare,
});
