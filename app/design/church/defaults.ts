// Default values for the settings that a church hasn't set.
import { Colors } from '@/app/design/tokens/colors';
import type { ContentSetting } from './settings';

const row = (id: string, val: string, val_type = 'string', enabled = true): ContentSetting => ({
  id,
  val,
  val_type,
  enabled,
});

export const defaultSettings: ReadonlyMap<string, ContentSetting> = new Map(
  [
    row('app.search.data', 'false', 'boolean', false),
    row('defaults.keep_awake_on', 'false', 'boolean'),
    row('listview.section.size', '30', 'number'),
    row('places.uom', 'mi'),
    row('ui.background.color', Colors.WHITE, 'string', false),
    row('ui.color.primary', Colors.BLUE),
    row('ui.color.search.bar', Colors.BLUE),
    row('ui.color.search.tint', Colors.BLACK),
    row('ui.color.separator', Colors.GREY_LIGHT_200),
    row('ui.color.tab', Colors.GREY_LIGHT_300),
    row('ui.color.tab.tint', Colors.BLUE),
    row('ui.color.tab.inactive', Colors.GREY),
    row('ui.events.day.start', '2001-01-01T00:00:00.000Z', 'date', false),
    row('ui.font', '', 'string', false),
    row('ui.property.headers.hide', 'false', 'boolean', false),
    row('ui.select.campus.title', 'Please select your campus'),
    row('ui.titlebar.color', Colors.BLUE),
    row('ui.titlebar.font.color', Colors.BLUE),
    row('ui.titlebar.theme', 'dark'),
  ].map(it => [it.id, it]),
);
