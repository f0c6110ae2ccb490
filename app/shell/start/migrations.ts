// Migrations of the persisted state, one version at a time.
import type { Migration, StoredSlices } from '@/platform/savedState/types';

/** What an earlier version wrote can have any shape: what is no record counts as an empty one. */
const recordOf = (value: unknown): Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
    ? (value as Record<string, unknown>)
    : {};

const idOf = (tenant: unknown) => {
  const { tenantId } = recordOf(tenant);
  return typeof tenantId === 'string' || typeof tenantId === 'number' ? String(tenantId) : undefined;
};

function addFeatureFlags(slices: StoredSlices): StoredSlices {
  return { ...slices, feature_flags: { initialized: false, flags: {} } };
}

/** Churches that are in use already need no onboarding for their push categories. */
function markActivatedChurchesOnboarded(slices: StoredSlices): StoredSlices {
  const { activatedTenants } = recordOf(slices.tenant);
  const ids = Object.values(activatedTenants ?? {})
    .map(idOf)
    .filter(id => id !== undefined);
  const onboardedTenants = Object.fromEntries(ids.map(id => [id, true]));
  return { ...slices, push_category: { ...recordOf(slices.push_category), onboardedTenants } };
}

function addTenantSwitches(slices: StoredSlices): StoredSlices {
  return {
    ...slices,
    tenant: { ...recordOf(slices.tenant), loadedFromDB: false, displayOnboardingPrompt: false },
  };
}

function markActiveChurchOnboarded(slices: StoredSlices): StoredSlices {
  const id = idOf(recordOf(slices.tenant).activeTenant);
  if (!id) return slices;
  const categories = recordOf(slices.push_category);
  const onboardedTenants = { ...recordOf(categories.onboardedTenants), [id]: true };
  return { ...slices, push_category: { ...categories, onboardedTenants } };
}

function removeFeatureFlags({ feature_flags: _, ...slices }: StoredSlices): StoredSlices {
  return slices;
}

/** In a profile without details, only the pictures are filled in: the rest is as in a new profile. */
function addCachedImages(slices: StoredSlices): StoredSlices {
  const profile = recordOf(slices.profile);
  const details = recordOf(profile.details);
  const { avatar, wallpaper } = recordOf(details.cachedImages);
  // A time that isn't valid is stored as null.
  const noImage = { updatedOn: null, url: '' };
  const cachedImages = { avatar: avatar ?? noImage, wallpaper: wallpaper ?? noImage };
  return { ...slices, profile: { ...profile, details: { ...details, cachedImages } } };
}

export const migrations: Record<number, Migration> = {
  0: addFeatureFlags,
  1: markActivatedChurchesOnboarded,
  2: addTenantSwitches,
  3: markActiveChurchOnboarded,
  4: removeFeatureFlags,
  5: addCachedImages,
};
