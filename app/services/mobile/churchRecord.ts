// Maps a church record, from the mobile API or from its content database, to a `Tenant`.
import type { Campus } from '@/app/storage/content/rows';
import type { Organization, Tenant, TenantPushCategory } from '@/app/tenant/record';
import { checkTenant } from './checkTenant';

/** What may be missing, null or empty is marked. */
export interface ChurchRecord {
  id: string;
  name: string;
  description?: string | null;
  keyword: string;
  full_logo_url?: string | null;
  brandmark_url?: string | null;
  home_screen_placeholder_url?: string | null;
  awsma_application_id?: string | null;
  /** A church that has published nothing yet has no version and no address. */
  db_version?: string | null;
  db_url?: string | null;
  db_size?: number | null;
  db_size_compressed?: number | null;
  /**
   * Campuses, push categories and the organization keep the names they arrive with; only the
   * fields around them are renamed.
   */
  campuses?: Campus[] | null;
  pushCategories?: TenantPushCategory[] | null;
  default_app_icon_uuid?: string | null;
  organization?: Organization | null;
}

/** The church's settings by their ids, and its campuses. */
export interface ChurchInContent {
  'app.application.uuid'?: string | null;
  'app.name.display'?: string | null;
  'app.brandmark_url'?: string | null;
  'app.home_screen_placeholder_url'?: string | null;
  'aws.app.id'?: string | null;
  'app.db_version.packaged'?: string | null;
  /**
   * The one member that must be there, though `checkTenant` would make an empty list of a missing
   * one.
   */
  campuses: Campus[];
}

/**
 * The overloads tie the flag to the shape of the record: a `ChurchInContent` is accepted only
 * together with a literal true. The casts in the body rely on that.
 */
export function mapToTenant(record: ChurchRecord, fromContentDb?: false): Tenant;
export function mapToTenant(record: ChurchInContent, fromContentDb: true): Tenant;
export function mapToTenant(record: ChurchRecord | ChurchInContent, fromContentDb = false): Tenant {
  // Both mappers hand over raw values, null and undefined included. The check they share supplies
  // the defaults, so the two sources can't drift apart in what a missing field means.
  return checkTenant(
    fromContentDb ? fromContent(record as ChurchInContent) : fromServer(record as ChurchRecord),
  );
}

/**
 * Only the fields named here get through. A new one has to be added here and, if it needs a
 * default, in `checkTenant`.
 */
const fromServer = (record: ChurchRecord) => ({
  tenantId: record.id,
  name: record.name,
  description: record.description,
  keyword: record.keyword,
  fullLogoUrl: record.full_logo_url,
  brandmarkUrl: record.brandmark_url,
  placeholderImageUrl: record.home_screen_placeholder_url,
  awsMaAppId: record.awsma_application_id,
  currentDbInfo: {
    dbVersion: record.db_version,
    dbUrl: record.db_url,
    dbSize: record.db_size,
    dbSizeCompressed: record.db_size_compressed,
  },
  campuses: record.campuses,
  pushCategories: record.pushCategories,
  defaultAppIconId: record.default_app_icon_uuid,
  organization: record.organization,
});

/**
 * The content has no description, keyword, full logo, push categories or organization, so these
 * end up as defaults. Of the database only the version is known: '12' gives `dbVersion` '12', an
 * empty `dbUrl` and both sizes 0. Laying this result over a church from the server would therefore
 * blank out what the server had told.
 */
const fromContent = (record: ChurchInContent) => ({
  tenantId: record['app.application.uuid'],
  name: record['app.name.display'],
  brandmarkUrl: record['app.brandmark_url'],
  placeholderImageUrl: record['app.home_screen_placeholder_url'],
  awsMaAppId: record['aws.app.id'],
  currentDbInfo: { dbVersion: record['app.db_version.packaged'] },
  campuses: record.campuses,
});
