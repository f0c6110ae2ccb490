/*
 * Shows the building blocks of the church management kit: text types, colors, stacks with
 * dividers, and icons. Text types, colors and icons are listed from the kit's own tables, so an
 * entry added there turns up here by itself; the stacks are written out by hand. The stories are
 * exported in two groups, one for text and colors and one for icons.
 */
import { Color } from '@/hmt/core/host/colors';
import { useTheme } from '@/hmt/core/host/theme';
import { Box } from '@/hmt/kit/primitives/Box';
import { Divider } from '@/hmt/kit/primitives/Divider';
import icons from '@/hmt/kit/primitives/icons.json';
import { type IconName, KitIcon } from '@/hmt/kit/primitives/KitIcon';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { HorizontalStack, VerticalStack } from '@/hmt/kit/primitives/Stack';
import { type TextType, textStyles } from '@/hmt/kit/style/textStyles';
import { moduleStories } from './moduleStories';
import { Variants } from './Variants';

/**
 * Each type's key doubles as the title of its variant. The cast is needed because `Object.keys`
 * returns plain strings.
 */
const TextTypes = () => (
  <Variants
    variants={Object.fromEntries(
      Object.keys(textStyles).map(type => [
        type,
        <KitText key={type} type={type as TextType}>
          Breakwater Table meets on Mondays
        </KitText>,
      ]),
    )}
  />
);

/**
 * The label is the value of the color's entry, the same string that is passed to `Box`, and not a
 * color read from the current theme.
 */
const Swatch = ({ color }: { color: Color }) => (
  <Box alignItems="center" horizontal paddingVertical="xs">
    <Box backgroundColor={color} border borderRadius height={32} marginRight width={56} />
    <KitText type="text9">{color}</KitText>
  </Box>
);

/**
 * All the swatches form a single variant, so they run on under one title instead of each getting
 * its own.
 */
const Colors = () => (
  <Variants
    variants={{
      'Colors by their keys': Object.values(Color).map(color => <Swatch key={color} color={color} />),
    }}
  />
);

/**
 * A plain function passed to `map`, not a component, so it has to set the `key` itself. The key is
 * the text, which must therefore be unique within one stack. The index that `map` passes as well
 * is ignored.
 */
const card = (text: string) => (
  <Box key={text} backgroundColor={Color.cardBackground} elevation={1} padding borderRadius>
    <KitText type="text9">{text}</KitText>
  </Box>
);

/**
 * The stacks get bare cards without margins, so any gap seen between them comes from the stack.
 * The names around the dividers show a plain one and, below it, a hairline with an inset for
 * comparison.
 */
const Stacks = () => (
  <Variants
    variants={{
      'Vertical stack': <VerticalStack>{['Name', 'Mobile'].map(card)}</VerticalStack>,
      'Horizontal stack': <HorizontalStack>{['First name', 'Last name'].map(card)}</HorizontalStack>,
      'Divider, and one with an inset': (
        <Box backgroundColor={Color.cardBackground}>
          <KitText padding>Ivy</KitText>
          <Divider />
          <KitText padding>Jonah</KitText>
          <Divider isHairline isInset />
          <KitText padding>Ruth</KitText>
        </Box>
      ),
    }}
  />
);

export const textStories = moduleStories('Church management|Text and colors', {
  'Text types': TextTypes,
  Colors,
  Stacks,
});

/**
 * Draws every name in the icon table. `fill` is taken from the theme, so the icons stay visible
 * when the theme changes. A minimum width of 33% puts three in a row: three take 99%, and a fourth
 * would need 132%, so it wraps.
 */
function AllIcons() {
  const { primaryText } = useTheme().colors;
  return (
    <Variants
      variants={{
        'Icons by their names': (
          <Box horizontal style={{ flexWrap: 'wrap' }}>
            {Object.keys(icons).map(name => (
              <Box key={name} alignItems="center" marginBottom minWidth="33%">
                <KitIcon fill={primaryText} height={28} name={name as IconName} width={28} />
                <KitText align="center" type="text12">
                  {name}
                </KitText>
              </Box>
            ))}
          </Box>
        ),
      }}
    />
  );
}

export const iconStories = moduleStories('Church management|Icons', { All: AllIcons });
