// A full-width card with a longer text and a call to action.
import { Body } from './Body';
import { CardFrame } from './CardFrame';
import { CardWithCue } from './CardWithCue';
import type { CardPartsProps } from './CardWithParts';
import { Footer } from './Footer';
import { Header } from './Header';
import { Preview } from './Preview';

export const SpecialCard = (card: CardPartsProps) => (
  <CardWithCue uuid={card.uuid} onBookmarkSignIn={card.onBookmarkSignIn}>
    <CardFrame isFirst={card.isFirst} fullWidth>
      {!card.isFirst && <Header {...card.getHeaderProps()} />}
      <Preview {...card.getPreviewProps()} />
      <Body {...card.getBodyProps()} />
      {card.showFooter && <Footer {...card.getFooterProps()} showSeperator />}
    </CardFrame>
  </CardWithCue>
);
