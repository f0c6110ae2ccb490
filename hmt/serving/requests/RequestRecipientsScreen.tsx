// Chooses who gets a request. At first everybody is chosen.
import { useMemo } from 'react';
import type { ApiRequestConfig } from '@/hmt/core/api/types';
import { ApiStatus } from '@/hmt/core/entities/status';
import { useListApiRequest } from '@/hmt/core/entities/useApiRequest';
import { createChecklist } from '@/hmt/core/store/checklist';
import { EmptyState } from '@/hmt/kit/buttons/EmptyState';
import { UnloadedScreen } from '@/hmt/kit/gate/UnloadedScreen';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { FixedActionButton } from '@/hmt/kit/lists/FixedActionButton';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { ScreenScrollView } from '@/hmt/kit/primitives/ScreenScrollView';
import { useChecklist } from './checklist';
import { type RecipientItem, SectionChecklist } from './SectionChecklist';

interface Props<Candidate> {
  /** Keep it memoized: a new one sends a new request. */
  requestConfig: ApiRequestConfig;
  /** Keep it identical between renders. */
  mapRecipient(candidate: Candidate): RecipientItem;
  /** Gets the ids of the chosen items, and all candidates. */
  onContinue(selectedIds: number[], candidates: Candidate[]): void;
}

const title = 'Recipients';

export function RequestRecipientsScreen<Candidate extends { id: number }>({
  requestConfig,
  mapRecipient,
  onContinue,
}: Props<Candidate>) {
  const [{ items: candidates }, status, fetch] = useListApiRequest<Candidate>(requestConfig);
  const recipients = useMemo(() => candidates.map(mapRecipient), [candidates, mapRecipient]);
  const everybody = useMemo(() => createChecklist(recipients.map(({ id }) => id)), [recipients]);
  const checklist = useChecklist(everybody);

  if (status !== ApiStatus.Success) {
    return <UnloadedScreen onRetry={() => fetch()} status={status} title={title} />;
  }
  return (
    <>
      <ScreenHeader title={title} />
      {recipients.length > 0 ? (
        <>
          <ScreenScrollView hasFixedActionButton padBottom>
            <KitText align="center" padding="xl" type="text2">
              Who would you like to send your request to?
            </KitText>
            <SectionChecklist checklistContext={checklist} items={recipients} />
          </ScreenScrollView>
          <FixedActionButton
            disabled={checklist.selectedIds.length === 0}
            onPress={() => onContinue(checklist.selectedIds, candidates)}
            text="continue"
          />
        </>
      ) : (
        <EmptyState
          icon="WarningTriangleFilled"
          subtitle="No one is available to send a request to and replace your assignment with."
          title="No One Here"
        />
      )}
    </>
  );
}
