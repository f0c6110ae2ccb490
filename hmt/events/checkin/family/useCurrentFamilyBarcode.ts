import { useCurrentUserFamilyId } from '@/hmt/core/records/currentUser';

/** What a check-in station scans. Empty for somebody without a family. */
export function useCurrentFamilyBarcode(): string {
  const familyId = useCurrentUserFamilyId();
  return familyId ? `FID:${familyId}` : '';
}
