// The card of an event: a label strip, a picture if it has one, and the date box beside the texts.
import { Body } from './Body';
import { CardFrame } from './CardFrame';
import type { CardPartsProps } from './CardWithParts';
import { Footer } from './Footer';
import { Header } from './Header';
import { Preview } from './Preview';

export function EventCard(card: CardPartsProps) {
  const preview = card.getPreviewProps();
  return (
    <CardFrame isFirst={card.isFirst} fullWidth={card.fullWidth}>
      {!card.isFirst && <Header {...card.getHeaderProps()} />}
      {(card.isFirst || !!preview.imageUri) && <Preview {...preview} />}
      <Body {...card.getBodyProps()} />
      <Footer {...card.getFooterProps()} age={null} showCalendar showCtaText showSeperator />
    </CardFrame>
  );
}
