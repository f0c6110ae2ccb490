import { useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { createReplacement } from '@/hmt/serving/actions';
import { RequestMessageScreen } from './RequestMessageScreen';

export const ServingFindReplacementMessageScreen = () => (
  <RequestMessageScreen
    assignmentId={useNavigationParam('assignmentId', '')}
    errorText="Failed to send replacement request."
    onSend={createReplacement}
    selectedIds={useNavigationParam('selectedIds', [])}
  />
);
