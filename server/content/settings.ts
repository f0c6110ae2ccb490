// Generates a content file's settings rows. The app treats empty values as missing, so none is empty.
import { type Addresses, idOf } from './addresses';
import type { Church } from './source';
import type { Row } from './tables';

type Setting = string | number | boolean | undefined;

export function settingRows(church: Church, id: string, version: string, addresses: Addresses): Row[] {
  const dark = church.colourInDark ?? church.colour;
  const settings: Record<string, Setting> = {
    'app.application.uuid': id,
    'aws.app.id': idOf(church.keyword, 'analytics'),
    'app.db_version.packaged': version,
    'app.name.display': church.name,
    'app.application.giving_link': church.givingPage,
    'app.brandmark_url': addresses.logo('icon'),
    // The title bar has the church's colour, which is dark in light mode too.
    'app.branded_header_url': addresses.logo('logo-dark'),
    'app.branded_header_url.dark': addresses.logo('logo-dark'),
    'app.home_screen_placeholder_url': addresses.picture(church.picture).dhs,
    'app.dark_mode.enabled': true,
    'app.dhs.enabled': Boolean(church.home?.length),
    'app.profile.enabled': church.profile ?? true,
    'app.profile.my_giving.enabled': church.has?.includes('my giving') ?? false,
    'app.profile.my_giving.statements.enabled': church.has?.includes('my giving') ?? false,
    'app.search.data': true,
    'ui.color.primary': church.colour,
    // The app derives the dark mode's primary colours: one for texts, and a darker one for a white text on it.
    'ui.color.search.bar': church.colour,
    'ui.color.search.tint': '#FFFFFF',
    'ui.color.tab': '#FFFFFF',
    // The mini players write their titles in it, for which the default is too faint.
    'ui.color.tab.inactive': '#5F6B76',
    'ui.color.tab.tint': church.colour,
    'ui.color.tab.tint.dark': dark,
    'ui.titlebar.color': church.colour,
    'ui.titlebar.font.color': '#FFFFFF',
    'ui.titlebar.font.color.dark': '#FFFFFF',
    'ui.titlebar.home_title': church.name,
    'ui.titlebar.theme': 'dark',
    ...church.settings,
  };
  return Object.entries(settings)
    .filter(([, value]) => value !== undefined && value !== '')
    .map(([key, value]) => ({ id: key, val: String(value), val_type: typeof value, enabled: 1 }));
}
