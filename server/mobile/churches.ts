// Church lookups of the mobile API.
import type { ChurchRecord } from '@/app/services/mobile/churchRecord';
import { Addresses, idOf } from '@/server/content/addresses';
import { campusesOf, notificationsOf } from '@/server/content/audiences';
import { demoChurches, publishedFile, versionOf } from '@/server/content/demoChurches';
import type { Church } from '@/server/content/source';
import { entitlements } from '@/server/content/words';
import type { World } from '@/server/world';

/** Their names are shown where others have a logo. */
const withoutLogo = ['gracehill'];

/** Listed in platform/appIcon/churchIcons.json. */
const withLauncherIcon = ['lighthouse'];

const isSame = (one: string, other: string) => one.trim().toLowerCase() === other.toLowerCase();

export const findById = (id: string) => demoChurches.find(({ keyword }) => idOf(keyword) === id);
export const findByKeyword = (typed: string) => demoChurches.find(({ keyword }) => isSame(typed, keyword));
export const findByName = (query: string) =>
  demoChurches.filter(({ name }) => name.toLowerCase().includes(query.trim().toLowerCase()));

export function churchRecord(
  church: Church,
  { now, switches }: Pick<World, 'now' | 'switches'>,
  origin: string,
): ChurchRecord {
  const { keyword, name, description, picture, notifications = {}, has = [] } = church;
  const version = switches.published[keyword] ?? '1';
  const addresses = new Addresses(keyword, origin);
  return {
    id: idOf(keyword),
    name,
    description,
    keyword,
    full_logo_url: withoutLogo.includes(keyword) ? null : addresses.logo('logo'),
    brandmark_url: addresses.logo('icon'),
    home_screen_placeholder_url: addresses.picture(picture).dhs,
    awsma_application_id: idOf(keyword, 'analytics'),
    db_version: versionOf(version, now),
    db_url: `${origin}/content/${keyword}/${version}`,
    db_size: publishedFile(keyword, version, { now, origin })?.length,
    // A browser counts the bytes after it has unpacked them.
    db_size_compressed: 0,
    campuses: campusesOf(church),
    pushCategories: notificationsOf(church).map(category => ({
      ...category,
      default_subscription: notifications[category.name] === 'for everybody',
    })),
    default_app_icon_uuid: withLauncherIcon.includes(keyword) ? idOf(keyword, 'launcher icon') : null,
    organization: {
      key: keyword,
      entitlements: has.map(word => ({ key: entitlements[word] })),
      ...(has.includes('groups and serving') && {
        hmt: { tenantUrl: `https://${keyword}.members.example` },
      }),
    },
  };
}
