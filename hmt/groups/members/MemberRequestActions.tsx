import { Color } from '@/hmt/core/host/colors';
import { useModuleDispatch } from '@/hmt/core/store/context';
import type { JoinedIndividualGroup } from '@/hmt/groups/model/useIndividualGroup';
import { Button } from '@/hmt/kit/buttons/Button';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { Box } from '@/hmt/kit/primitives/Box';
import { HorizontalStack } from '@/hmt/kit/primitives/Stack';
import { acceptRequest, declineRequest } from './memberChanges';

/** Answers somebody's request to join a group. */
export function MemberRequestActions({ individualGroup }: { individualGroup: JoinedIndividualGroup }) {
  const { groupId, individualId, status, individual } = individualGroup;
  const name = individual?.name ?? '';
  const dispatch = useModuleDispatch();
  const [submit] = useSubmit((answer: typeof acceptRequest) =>
    dispatch(answer, { groupId, individualId, status, name }),
  );
  return (
    <Box backgroundColor={Color.cardBackground} paddingBottom paddingHorizontal>
      <HorizontalStack>
        <Button
          accessibilityLabel={`accept ${name}`}
          color="green"
          onPress={() => void submit(acceptRequest)}
          size="sm"
          text="accept"
        />
        <Button
          accessibilityLabel={`decline ${name}`}
          color="grey"
          onPress={() => void submit(declineRequest)}
          size="sm"
          text="decline"
        />
      </HorizontalStack>
    </Box>
  );
}
