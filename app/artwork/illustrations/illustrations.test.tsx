import { render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { initialNavigationSettings } from '@/app/design/church/bars';
import { Settings } from '@/app/design/church/settings';
import { getDarkTheme, type Theme } from '@/app/design/theme/theme';
import { AppThemeContext } from '@/app/design/theme/useTheme';
import type { DrawingProps } from '@/platform/ui/drawing/types';
import AudioIllustration from './AudioIllustration';
import BookmarkIllustration from './BookmarkIllustration';
import CampusChoiceIllustration from './CampusChoiceIllustration';
import LocationPermissionIllustration from './LocationPermissionIllustration';
import MarkerPinLocationIllustration from './MarkerPinLocationIllustration';
import NotificationBellIllustration from './NotificationBellIllustration';
import PersonalProfileIllustration from './PersonalProfileIllustration';
import ProfileFeaturesIllustration from './ProfileFeaturesIllustration';
import ProfileFeaturesNoGivingIllustration from './ProfileFeaturesNoGivingIllustration';
import ProfileMyGivingIllustration from './ProfileMyGivingIllustration';
import ProfileMyListIllustration from './ProfileMyListIllustration';
import ProfileNoGivingStatementsIllustration from './ProfileNoGivingStatementsIllustration';
import ProfileNotificationIllustration from './ProfileNotificationIllustration';

type Illustration = ComponentType<{ appPrimaryColor: string; size: number }>;
type Part = Record<string, unknown> & { shapes?: Part[] };

const partsOf = (part: Part): Part[] => [part, ...(part.shapes ?? []).flatMap(partsOf)];

function renderPicture(Picture: Illustration, appPrimaryColor: string, theme?: Theme) {
  const picture = <Picture appPrimaryColor={appPrimaryColor} size={120} />;
  const { root } = render(theme ? <AppThemeContext value={theme}>{picture}</AppThemeContext> : picture);
  const { viewBox, shapes } = root.props as DrawingProps;
  const parts = (shapes as unknown as Part[]).flatMap(partsOf);
  const counted = (type: string) => parts.filter(part => part.type === type).length;
  const colors = parts.flatMap(({ fill, stroke, stopColor }) => [fill, stroke, stopColor]);
  return {
    viewBox,
    paths: counted('path'),
    groups: counted('group'),
    colors: [
      ...new Set(colors.filter(color => color && color !== 'none' && !String(color).startsWith('url'))),
    ].sort(),
  };
}

const blue = '#1173BC';
const outlined = ['#1173BC', '#a5c3da', 'white'];
const shaded = ['#08395e', '#1173BC', 'rgba(17, 115, 188, 0.08)', 'white'];

test.each<[string, Illustration, string | undefined, number, number, string[]]>([
  ['campus', CampusChoiceIllustration, '0 0 146 146', 12, 1, outlined],
  ['bell', NotificationBellIllustration, '0 0 146 146', 7, 1, outlined],
  ['person', PersonalProfileIllustration, '0 0 146 146', 3, 1, outlined],
  ['empty bell', ProfileNotificationIllustration, '0 0 146 146', 6, 1, outlined],
  ['phone', ProfileMyListIllustration, '0 0 123 135', 10, 1, outlined],
  ['giving', ProfileMyGivingIllustration, '0 0 146 146', 14, 1, outlined],
  ['no statements', ProfileNoGivingStatementsIllustration, '0 0 121 121', 14, 1, outlined],
  ['gift', ProfileFeaturesNoGivingIllustration, '0 0 246 253', 14, 4, shaded],
  ['gift with giving', ProfileFeaturesIllustration, '0 0 244 242', 17, 3, shaded],
  ['pins', LocationPermissionIllustration, '0 0 256 235', 4, 1, shaded.slice(0, 3)],
  ['marker', MarkerPinLocationIllustration, undefined, 3, 5, ['#08395e', '#1173BC', '#EDEDED', 'white']],
  [
    'bookmark',
    BookmarkIllustration,
    '0 0 150 144',
    5,
    1,
    ['#000', '#ABABAB', '#FFF', 'rgba(17, 115, 188, 0.4)'],
  ],
  ['sound', AudioIllustration, '0 0 312 99', 1, 1, ['#323232', '#878787']],
])('%s in the colour of a church', (_, Picture, viewBox, paths, groups, colors) => {
  expect(renderPicture(Picture, blue)).toEqual({ viewBox, paths, groups, colors });
});

test('the background follows the dark theme, and black is lightened', () => {
  const dark = getDarkTheme(initialNavigationSettings, new Settings());
  expect(renderPicture(LocationPermissionIllustration, blue, dark).colors).toContain('#83b6dc27');
  expect(renderPicture(LocationPermissionIllustration, '#000000').colors).toEqual([
    '#000000',
    '#808080',
    'rgba(128, 128, 128, 0.08)',
  ]);
});
