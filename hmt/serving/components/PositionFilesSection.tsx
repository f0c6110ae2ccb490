import { useMemo } from 'react';
import type { ServingAttachment } from '@/hmt/core/apiTypes/servingRecords';
import { useApiRequest } from '@/hmt/core/entities/useApiRequest';
import { AttachmentsSection } from './AttachmentsSection';

/** The files of a position at an event. Renders nothing until they have come, or if that fails. */
export function PositionFilesSection({ eventPositionId }: { eventPositionId: number }) {
  const config = useMemo(
    () => ({ url: `scheduling/events/position/${eventPositionId}/files` }),
    [eventPositionId],
  );
  const [attachments] = useApiRequest<ServingAttachment[]>(config);
  return <AttachmentsSection attachments={attachments} title="files" />;
}
