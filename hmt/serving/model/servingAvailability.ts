import { IndividualServingPreference } from '@/hmt/core/apiTypes/serving';
import type { IndividualServingPreferences } from '@/hmt/core/apiTypes/servingRecords';
import { listToCsv } from '@/hmt/kit/format/listToCsv';
import { ordinalize } from '@/lib/ordinalize';
import { pluralize } from '@/lib/pluralize';

/** The weeks of a month. */
export const individualServingAvailabilityWeekRange = [1, 2, 3, 4, 5];

/** How often somebody can serve, such as "Up to 3 weeks" or "1st, 3rd weeks". */
export function getServingAvailabilityLabel(
  preference: IndividualServingPreferences['preference'],
  preferenceType: IndividualServingPreference | undefined,
): string {
  const weeks = preference ?? [];
  switch (preferenceType) {
    case IndividualServingPreference.Unlimited:
      return 'As often as needed';
    case IndividualServingPreference.WeeksOfMonth:
      if (!weeks.length) return 'None';
      if (weeks.length === individualServingAvailabilityWeekRange.length) return 'Every Week';
      return `${listToCsv(weeks.map(ordinalize))} ${pluralize('week', weeks.length)}`;
    case IndividualServingPreference.WeeksPerMonth:
      return weeks[0] === undefined ? '' : `Up to ${weeks[0]} ${pluralize('week', weeks[0])}`;
    default:
      return '';
  }
}
