// A card's call to action. With themes, the button takes its color from the theme instead of from the card.
import type { ComponentProps } from 'react';
import { featureFlags } from '@/app/core/config/flags';
import { ActionButton } from '@/app/design/buttons/ActionButton';

export const CardActionButton = ({ backgroundColor, ...button }: ComponentProps<typeof ActionButton>) => (
  <ActionButton {...button} backgroundColor={featureFlags.DARK_MODE() ? undefined : backgroundColor} />
);
