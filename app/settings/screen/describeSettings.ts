import { truncateText } from '@/app/content/shortText';

const mostLetters = 20;

interface Facts {
  campusName?: string | null;
  categories: { name: string | null; selected: boolean }[];
}

/** The texts of the settings screen that depend on the church. */
export function describeSettings({ campusName, categories }: Facts) {
  const chosen = categories.filter(({ selected }) => selected);
  return {
    churchSettingsTitle: 'CHURCH SETTINGS',
    campusItemTitle: 'My Campus',
    truncatedCampusName: truncateText(campusName, mostLetters),
    showPushCategories: categories.length > 0,
    pushCategorySubtitle: truncateText(chosen.length > 1 ? 'Multiple' : chosen[0]?.name, mostLetters),
  };
}
