// Creates what people can check in to at any hour.
import { gatherings as lighthouse } from '@/server/churches/lighthouse/congregation/gatherings';
import { gatherings as northgate } from '@/server/churches/northgate/gatherings';
import { escapeHtml } from '@/server/content/article';
import type { Church } from '@/server/hmt/church';
import { named, personNamed } from '@/server/hmt/people/state';
import type { GatheringSource } from './source';
import type { Checkin, Gathering } from './state';

const sources: Record<string, GatheringSource[]> = { lighthouse, northgate };

function readGathering(church: Church, source: GatheringSource): Gathering {
  const { name, places = 0, ratio = 0, isInstant = false, team, announcement } = source;
  const idsOf = (names: string[]) => new Set(names.map(person => personNamed(church, person).id));
  return {
    name,
    campusId: named(church.campuses, source.campus).id,
    ages: source.ages ?? null,
    only: source.only ? idsOf(source.only) : null,
    except: idsOf(source.except ?? []),
    teamId: team ? named(church.teams, team).id : null,
    inside: source.inside ?? { adults: 0, children: 0 },
    canFill: source.canFill ?? false,
    checkin: {
      checkinType: isInstant ? 'INSTANT' : 'PRECHECK',
      groupingId: 0,
      attendMaxQuantity: places,
      checkinLabelQuantity: isInstant ? 0 : 1,
      checkinLabelType: isInstant ? 'NONE' : 'SECURE',
      roomRatio: ratio,
      roomDescription: '',
      announcement: announcement
        ? {
            title: announcement.title,
            body: announcement.text.map(paragraph => `<p>${escapeHtml(paragraph)}</p>`).join(''),
          }
        : null,
    },
  };
}

export const seedCheckin = (church: Church): Checkin => ({
  gatherings: sources[church.keyword]!.map(source => readGathering(church, source)),
  places: [],
  taken: new Map(),
  newest: null,
  entrusted: new Map([...church.families].map(({ id, authorized }) => [id, new Set(authorized)])),
  unattended: new Set([personNamed(church, 'Tobias Lund').familyId]),
});
