import { useMemo } from 'react';
import type { ReplacementCandidate } from '@/hmt/core/apiTypes/servingRecords';
import { useModuleSelector } from '@/hmt/core/store/context';
import { useNavigation, useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { servingAssignmentModule } from '@/hmt/serving/model/servingAssignmentModule';
import { ServingRoute } from '@/hmt/serving/routes';
import { RequestRecipientsScreen } from './RequestRecipientsScreen';
import type { RecipientItem } from './SectionChecklist';

const mapRecipient = (candidate: ReplacementCandidate): RecipientItem => ({
  id: candidate.id,
  sectionId: candidate.teamId,
  sectionName: candidate.teamName,
  text: [candidate.firstName, candidate.lastName].filter(Boolean).join(' '),
  subtext: candidate.positionName,
});

/** Somebody who was chosen in two positions is asked once. */
function getIndividualIds(selectedIds: number[], candidates: ReplacementCandidate[]): number[] {
  const individualIds = new Map(candidates.map(({ id, individualId }) => [id, individualId]));
  return [...new Set(selectedIds.flatMap(id => individualIds.get(id) ?? []))];
}

export function ServingFindReplacementRecipientsScreen() {
  const assignmentId = useNavigationParam('assignmentId', '');
  const assignment = useModuleSelector(servingAssignmentModule.entitySelector(assignmentId));
  const categoryId = assignment?.categoryId;
  const navigation = useNavigation();
  const requestConfig = useMemo(
    () => ({
      url: `scheduling/categories/${categoryId}/replacements`,
      params: { perPage: 100, assignmentId },
    }),
    [categoryId, assignmentId],
  );
  return (
    <RequestRecipientsScreen
      mapRecipient={mapRecipient}
      onContinue={(selectedIds, candidates) =>
        navigation.navigate(ServingRoute.FindReplacementMessage, {
          assignmentId,
          selectedIds: getIndividualIds(selectedIds, candidates),
        })
      }
      requestConfig={requestConfig}
    />
  );
}
