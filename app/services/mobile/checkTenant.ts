// Checks a church record from the server or from storage. A field of the wrong shape counts as missing, a wrong
// list entry is dropped, and the fields that the app doesn't read pass through.
import type { Campus } from '@/app/storage/content/rows';
import type { CurrentDbInfo, Organization, Tenant, TenantPushCategory } from '@/app/tenant/record';
import { isPlainRecord, type PlainRecord } from '@/platform/savedState/records';

/**
 * With an empty record in place of a wrong value, the fields can be read without a further test
 * and each gets its own default.
 */
const record = (value: unknown) => (isPlainRecord(value) ? value : {});
const text = (value: unknown) => (typeof value === 'string' ? value : undefined);
/**
 * Sizes and positions fall back to 0, so 'large' counts as 0.
 */
const number = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) ? value : 0);

/**
 * The id has to be text and not empty: { uuid: '' } and { uuid: 7 } are both turned down.
 */
const isRecordWith = (value: unknown, id: string): value is PlainRecord =>
  isPlainRecord(value) && Boolean(text(value[id]));

/**
 * Undefined says that there was no list, an empty array that no entry was usable. Callers choose
 * whether to keep that difference. The order of the entries stays.
 */
const recordsWith = (list: unknown, id: string) =>
  Array.isArray(list) ? list.filter(entry => isRecordWith(entry, id)) : undefined;

const checkDbInfo = (info: PlainRecord): CurrentDbInfo => ({
  dbVersion: text(info.dbVersion) ?? '',
  dbUrl: text(info.dbUrl) ?? '',
  dbSize: number(info.dbSize),
  dbSizeCompressed: number(info.dbSizeCompressed),
});

/**
 * The spread comes first so that the checked values replace the raw ones. `String` changes nothing
 * here, as `recordsWith` has let only text ids through; it just satisfies the type.
 */
const checkListed = (entry: PlainRecord) => ({
  ...entry,
  uuid: String(entry.uuid),
  name: text(entry.name) ?? null,
  position: number(entry.position),
});

const checkCampus = (campus: PlainRecord): Campus => ({
  ...checkListed(campus),
  description: text(campus.description) ?? null,
  giving_link: text(campus.giving_link) ?? null,
});

/**
 * Text such as 'no' would be truthy, so anything but a boolean becomes undefined.
 */
const checkPushCategory = (category: PlainRecord): TenantPushCategory => ({
  ...checkListed(category),
  default_subscription:
    typeof category.default_subscription === 'boolean' ? category.default_subscription : undefined,
});

/**
 * The three checked members are taken out of `rest`, and what remains is copied unread. Unlike the
 * church's own lists, missing `entitlements` stay undefined.
 */
const checkOrganization = ({ key, entitlements, hmt, ...rest }: PlainRecord): Organization => ({
  ...rest,
  key: text(key),
  entitlements: recordsWith(entitlements, 'key')?.map(entry => ({ ...entry, key: String(entry.key) })),
  hmt: isPlainRecord(hmt) ? { ...hmt, tenantUrl: text(hmt.tenantUrl) } : undefined,
});

/**
 * Checking a record that has already been checked changes nothing, so a church can be stored and
 * read back repeatedly. A missing id becomes empty text here; refusing such a record is left to
 * `checkStoredTenant`.
 */
export const checkTenant = (church: Partial<Record<keyof Tenant, unknown>>): Tenant => ({
  ...church,
  tenantId: text(church.tenantId) ?? '',
  name: text(church.name) ?? '',
  description: text(church.description) ?? '',
  keyword: text(church.keyword) ?? '',
  fullLogoUrl: text(church.fullLogoUrl) ?? '',
  brandmarkUrl: text(church.brandmarkUrl) ?? '',
  placeholderImageUrl: text(church.placeholderImageUrl) ?? '',
  awsMaAppId: text(church.awsMaAppId) ?? '',
  currentDbInfo: checkDbInfo(record(church.currentDbInfo)),
  campuses: recordsWith(church.campuses, 'uuid')?.map(checkCampus) ?? [],
  pushCategories: recordsWith(church.pushCategories, 'uuid')?.map(checkPushCategory) ?? [],
  defaultAppIconId: text(church.defaultAppIconId) ?? '',
  organization: checkOrganization(record(church.organization)),
});

/** A record without an id is no church. */
export const checkStoredTenant = (value: unknown) =>
  isRecordWith(value, 'tenantId') ? checkTenant(value) : null;

/**
 * One unreadable church costs only its own entry, and a value that is no list gives an empty one.
 */
export const checkStoredTenants = (list: unknown) => recordsWith(list, 'tenantId')?.map(checkTenant) ?? [];
