// Layout of an item's content above its related items, on its page and under the video.
import { StyleSheet } from 'react-native';
import type { Theme } from '@/app/design/theme/theme';
import { Shadows } from '@/app/design/tokens/shadows';
import { ItemType } from '@/app/media/kinds';
import type { ContentItem } from './contentItem';

export function endsWithButton({ properties }: ContentItem) {
  const lastType = properties?.at(-1)?.type;
  return lastType === ItemType.CALL_TO_ACTION || lastType === ItemType.GIVE;
}

export const itemPageStyles = ({ themeColors: { background } }: Theme) => {
  const card = background.card;
  return StyleSheet.create({
    root: { flex: 1, overflow: 'hidden', backgroundColor: card },
    behindRelated: { backgroundColor: background.default },
    aboveRelated: { ...Shadows.shadowCard, zIndex: 1, paddingBottom: 30, backgroundColor: card },
    endsWithButton: { paddingBottom: 18 },
  });
};
