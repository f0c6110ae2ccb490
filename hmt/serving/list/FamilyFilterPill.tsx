import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { Pill } from '@/hmt/kit/pickers/Pill';
import { ServingRoute } from '@/hmt/serving/routes';

/** Opens the choice of the family members whose assignments are shown. */
export const FamilyFilterPill = () => (
  <Pill isSelected label="Family" leftIcon="Filter" onPress={useRoute(ServingRoute.FamilyFilter)} />
);
