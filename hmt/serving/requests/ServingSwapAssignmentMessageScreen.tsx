import { useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { createSwap } from '@/hmt/serving/actions';
import { RequestMessageScreen } from './RequestMessageScreen';

export const ServingSwapAssignmentMessageScreen = () => (
  <RequestMessageScreen
    assignmentId={useNavigationParam('assignmentId', '')}
    errorText="Failed to send swap request."
    onSend={createSwap}
    selectedIds={useNavigationParam('selectedIds', [])}
  />
);
