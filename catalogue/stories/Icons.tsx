// Every family of icons, each icon under its name.
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Dot } from '@/app/design/basics/Dot';
import { AssetIcon } from '@/app/design/icons/AssetIcon';
import { charNumberMap as assetGlyphs } from '@/app/design/icons/assetGlyphs';
import { listGlyphs } from '@/app/design/icons/glyphs';
import { Icon } from '@/app/design/icons/Icon';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { svgIcons } from '@/app/design/icons/svgIcons';
import * as Images from '@/app/images/images';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { StoryRow } from '@/catalogue/support/StoryRow';
import { StorySection } from '@/catalogue/support/StorySection';
import { useInk } from '@/catalogue/support/useInk';
import { CachedPicture } from '@/platform/ui/picture';

/**
 * The child is a function from a name to what is drawn for it, so one row layout serves fonts,
 * SVGs and pictures alike.
 */
interface Props {
  names: readonly string[];
  children: (name: string) => ReactNode;
}

/**
 * The function is called while IconRow renders and is not a component of its own, so it must not
 * use hooks; the galleries read their ink color beforehand. A name is both key and title and must
 * not occur twice in a row.
 */
export const IconRow = ({ names, children }: Props) => (
  <StoryRow>
    {names.map(name => (
      <StorySection key={name} title={name} inline>
        {children(name)}
      </StorySection>
    ))}
  </StoryRow>
);

/**
 * An SVG icon takes its color as fill, unlike the font icons below, which take it from a text
 * style.
 */
export function SvgIconGallery() {
  const ink = useInk();
  return (
    <ScrollView>
      <IconRow names={Object.keys(svgIcons)}>{name => <SvgIcon name={name} fill={ink} />}</IconRow>
    </ScrollView>
  );
}

/**
 * Only the first 100 glyphs are mounted, since a ScrollView renders its children all at once. With
 * fewer glyphs, slice simply returns what there is.
 */
const firstNames = listGlyphs()
  .slice(0, 100)
  .map(([name]) => name);

/**
 * Each name is drawn twice, outlined on the left and filled on the right.
 */
export function StreamlineIconGallery() {
  const style = { color: useInk() };
  return (
    <ScrollView>
      <IconRow names={firstNames}>
        {name => (
          <View style={styles.pair}>
            <Icon name={name} size={24} style={style} />
            <Icon name={name} size={24} style={style} filled />
          </View>
        )}
      </IconRow>
    </ScrollView>
  );
}

export function AssetIconGallery() {
  const style = { color: useInk() };
  return (
    <ScrollView>
      <IconRow names={assetGlyphs.map(([name]) => name)}>
        {name => <AssetIcon name={name} size={24} style={style} />}
      </IconRow>
    </ScrollView>
  );
}

/**
 * The keys serve as titles and also as the way back to the picture.
 */
const pictures = {
  'ic_sign-in': Images.signInIcon,
  'illustration-notifications': Images.notifications,
};

/**
 * IconRow hands the name back as a plain string, hence the cast. It holds because the names come
 * from the keys of this same object.
 */
export const ImageIconGallery = () => (
  <ScrollView>
    <IconRow names={Object.keys(pictures)}>
      {name => <CachedPicture source={pictures[name as keyof typeof pictures]} style={styles.picture} />}
    </IconRow>
  </ScrollView>
);

export const UnicodeGallery = () => (
  <ScrollView>
    <StoryRow>
      <StorySection title="Dot" inline>
        <Dot />
      </StorySection>
      <StorySection title="Dot with style" inline>
        <Dot style={styles.dot} />
      </StorySection>
    </StoryRow>
  </ScrollView>
);

/**
 * The pictures need a width and height of their own, while the font icons above are given a size
 * prop.
 */
const styles = StyleSheet.create({
  pair: { flexDirection: 'row' },
  picture: { width: 24, height: 24 },
  dot: { color: CustomColors.TENANT_GREEN, marginHorizontal: 10 },
});
