// A full-width welcome card with centered texts and a call to action.
import { Body } from './Body';
import { CardFrame } from './CardFrame';
import type { CardPartsProps } from './CardWithParts';
import { Preview } from './Preview';

export const IntroCard = (card: CardPartsProps) => (
  <CardFrame isFirst={card.isFirst} fullWidth>
    <Preview {...card.getPreviewProps()} />
    <Body {...card.getBodyProps()} />
  </CardFrame>
);
