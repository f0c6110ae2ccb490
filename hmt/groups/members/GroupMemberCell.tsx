// A person of a group in a list, with what the user can do about them.
import { memo } from 'react';
import { checkEntityAction } from '@/hmt/core/apiTypes/entityActions';
import { IndividualGroupStatus } from '@/hmt/core/apiTypes/groups';
import type { EntityId } from '@/hmt/core/entities/status';
import { Color } from '@/hmt/core/host/colors';
import { type JoinedIndividualGroup, useIndividualGroup } from '@/hmt/groups/model/useIndividualGroup';
import { Cell } from '@/hmt/kit/cells/Cell';
import { formatDate, parseISOString } from '@/hmt/kit/format/dates';
import { datesAreWithinDayRange, useToday } from '@/hmt/kit/format/relativeDates';
import { useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { useOpenActionSheet } from '@/hmt/kit/photos/actionSheet';
import { GroupMemberAvatar } from './GroupMemberAvatar';
import { MemberRequestActions } from './MemberRequestActions';
import { useGroupMemberActions } from './useGroupMemberActions';

interface Props {
  id: EntityId;
  isVisible?: boolean;
}

export const GroupMemberCell = memo(function GroupMemberCell({ id, isVisible }: Props) {
  const membership = useIndividualGroup(id);
  const isReadOnly = useNavigationParam('readOnly', false);
  const { items, rightContent, onPress } = useGroupMemberActions(membership, isReadOnly);
  const closeDates = useCloseDates(membership);
  const name = membership?.individual?.name;
  const openActions = useOpenActionSheet({ items, title: name });
  if (!membership) return null;

  const hasRequest =
    membership.status === IndividualGroupStatus.Requesting &&
    checkEntityAction(membership.group, 'canChangeMembersStatus');
  return (
    <>
      <Cell
        activeType="opacity"
        backgroundColor={Color.cardBackground}
        leftContent={
          <GroupMemberAvatar isReadOnly={isReadOnly} isVisible={isVisible} membership={membership} />
        }
        minHeight={ROW_HEIGHT}
        onPress={items.length ? openActions : onPress}
        rightContent={rightContent}
        subtext={isReadOnly ? null : closeDates}
        text={name}
      />
      {hasRequest && <MemberRequestActions individualGroup={membership} />}
    </>
  );
});

const ROW_HEIGHT = 72;

/** A line for the birthday and one for the anniversary, each empty unless the day is close. */
function useCloseDates(membership: JoinedIndividualGroup | null): string[] {
  const today = useToday();
  const describe = (word: string, date: string | null | undefined) =>
    date && datesAreWithinDayRange(today, date)
      ? `${word} • ${formatDate(parseISOString(date), 'MMMM d')}`
      : '';
  const { birthday, anniversary } = membership?.individual ?? {};
  return [describe('Birthday', birthday), describe('Anniversary', anniversary)];
}
