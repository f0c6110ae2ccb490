// The `Tenant` type: a church, as the server or its content database describes it.
import type { Campus, PushCategory } from '@/app/storage/content/rows';

/** A church's published content. */
export interface CurrentDbInfo {
  dbVersion: string;
  dbUrl: string;
  /** Both in bytes. */
  dbSize: number;
  dbSizeCompressed: number;
}

/** The features that a church is entitled to. */
export interface Organization {
  key?: string;
  entitlements?: { key: string }[];
  hmt?: { tenantUrl?: string };
}

export interface TenantPushCategory extends PushCategory {
  /** On unless the user says otherwise. */
  default_subscription?: boolean;
}

/** A church, as the server or its own content describes it. */
export interface Tenant {
  tenantId: string;
  name: string;
  description: string;
  keyword: string;
  fullLogoUrl: string;
  brandmarkUrl: string;
  placeholderImageUrl: string;
  awsMaAppId: string;
  currentDbInfo: CurrentDbInfo;
  campuses: Campus[];
  pushCategories: TenantPushCategory[];
  defaultAppIconId: string;
  organization: Organization;
}
