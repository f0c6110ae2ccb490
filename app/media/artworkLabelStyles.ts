// The translucent label that the timestamp and the "Playing Now" badge put on a video's artwork.
import { StyleSheet } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';

/** On an item's header, or on a card of the playlist carousel. */
export type ArtworkLabelDesign = 'cover' | 'carousel';

export const artworkLabelStyles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    backgroundColor: Colors.WHITE_ALPHA_80,
  },
  cover: {
    color: Colors.GREY_DARK_300,
    fontSize: Fonts.size.normal,
    ...getFontStyleForWeight(Fonts.weight.bold),
  },
  carousel: {
    color: Colors.GREY_DARK_300,
    fontSize: Fonts.size.smallest,
    ...getFontStyleForWeight(Fonts.weight.semibold),
  },
});
