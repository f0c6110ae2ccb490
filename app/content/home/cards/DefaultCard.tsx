// The card of a talk, an article and every type without a component of its own.
import { Body } from './Body';
import { CardFrame } from './CardFrame';
import { CardWithCue } from './CardWithCue';
import type { CardPartsProps } from './CardWithParts';
import { Footer } from './Footer';
import { Preview } from './Preview';

export function DefaultCard(card: CardPartsProps) {
  const footer = card.getFooterProps();
  return (
    <CardWithCue uuid={card.uuid} onBookmarkSignIn={card.onBookmarkSignIn}>
      <CardFrame isFirst={card.isFirst} fullWidth={card.fullWidth} isAlwaysRounded>
        <Preview {...card.getPreviewProps()} />
        <Body {...card.getBodyProps()} label={footer.label} onPressLabel={footer.onPressLabel} />
        {card.showFooter && <Footer {...footer} />}
      </CardFrame>
    </CardWithCue>
  );
}
