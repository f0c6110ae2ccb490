// Test fixture: settings rows for several church themes, to render screens without a content file.
import { Colors } from '@/app/design/tokens/colors';
import type { ContentSetting } from './settings';

const rows = (values: Record<string, string>): ContentSetting[] =>
  Object.entries(values).map(([id, val]) => ({
    id,
    val,
    val_type: id === 'app.dark_mode.enabled' ? 'boolean' : 'string',
    enabled: true,
  }));

export const churchLooks = {
  green: rows({
    'app.dark_mode.enabled': 'true',
    'ui.color.primary': '#1B7F5C',
    'ui.titlebar.color': '#1B7F5C',
    'ui.titlebar.font.color': Colors.WHITE,
    'ui.color.tab': Colors.WHITE,
    'ui.color.tab.tint': '#1B7F5C',
    'ui.color.tab.inactive': Colors.GREY_DARK_100,
  }),
  grey: rows({
    'app.dark_mode.enabled': 'true',
    'ui.color.primary': Colors.GREY_DARK_200,
    'ui.color.primary.dark': Colors.GREY_DARK_100,
    'ui.titlebar.color': Colors.GREY_LIGHT_400,
    'ui.titlebar.font.color': Colors.GREY_DARK_300,
    'ui.titlebar.font.color.dark': Colors.WHITE,
    'ui.color.tab': Colors.GREY_LIGHT_400,
    'ui.color.tab.tint': Colors.GREY_DARK_300,
    'ui.color.tab.tint.dark': Colors.WHITE,
    'ui.color.tab.inactive': Colors.GREY_DARK_100,
  }),
  'nothing set': [],
  'unreadable colour': rows({
    'ui.color.primary': 'ocean',
    'ui.titlebar.color': '#12',
    'ui.color.tab.tint': '?',
  }),
} satisfies Record<string, ContentSetting[]>;
