// Splits a card's props into those of its header, preview, body and footer.
import { type ComponentType, memo } from 'react';
import type { BodyProps } from './Body';
import type { CardProps } from './cardProps';
import type { FooterProps } from './Footer';
import type { HeaderProps } from './Header';
import type { PreviewProps } from './Preview';

/**
 * What the component of a card type receives. The parts come as functions, so a component builds
 * only the props it uses: `DefaultCard` never asks for the header's, and `EventCard` does so only
 * when it is not first.
 */
export interface CardPartsProps
  extends Pick<CardProps, 'uuid' | 'isFirst' | 'fullWidth' | 'showFooter' | 'onBookmarkSignIn'> {
  getHeaderProps(): HeaderProps;
  getPreviewProps(): PreviewProps;
  getBodyProps(): BodyProps;
  getFooterProps(): FooterProps;
}

interface Props extends CardProps {
  /** The component of the card's type. */
  Card: ComponentType<CardPartsProps>;
}

/**
 * `memo` compares the props one by one, so a card renders again only if one of them changed, and
 * callers should pass stable handlers and objects. The functions handed to `Card` are new on each
 * render, so wrapping the inner component in `memo` as well would gain nothing.
 */
export const CardWithParts = memo(function CardWithParts({ Card, ...card }: Props) {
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

/**
 * Picks field by field, so a new preview prop reaches `Preview` only once it is listed here too.
 */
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

/**
 * The action button gets the same handler as the card itself. The category is not set here:
 * `DefaultCard` adds it, and an event's body therefore shows none.
 */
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

/**
 * `sharable` may be missing on the card, and `!!` makes it the boolean that the footer takes.
 * `EventCard` replaces the age with null afterwards.
 */
const toFooterProps = (card: CardProps): FooterProps => ({
  age: card.cardAge,
  label: card.footerLabel,
  sharable: !!card.sharable,
  fullWidth: card.fullWidth,
  onPressLabel: card.onPressFooter,
  onPressShare: card.onPressShare,
});
