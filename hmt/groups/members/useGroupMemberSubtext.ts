import type { JoinedIndividualGroup } from '@/hmt/groups/model/useIndividualGroup';
import { formatDate, parseISOString } from '@/hmt/kit/format/dates';
import { useNow } from '@/hmt/kit/format/now';
import { datesAreWithinDayRange } from '@/hmt/kit/format/relativeDates';

function getLine(word: string, date: string | null | undefined, now: Date): string {
  if (!date || !datesAreWithinDayRange(now, date)) return '';
  return `${word} • ${formatDate(parseISOString(date), 'MMMM d')}`;
}

/** Tells of a birthday and an anniversary while they are close. */
export function useGroupMemberSubtext(membership: JoinedIndividualGroup | null) {
  const now = useNow();
  const { birthday, anniversary } = membership?.individual ?? {};
  return {
    birthday: getLine('Birthday', birthday, now),
    anniversary: getLine('Anniversary', anniversary, now),
  };
}
