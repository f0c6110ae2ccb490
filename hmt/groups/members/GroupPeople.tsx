// The people of a group on its details screen.
import { type ComponentType, Fragment, type ReactNode } from 'react';
import { checkEntityAction } from '@/hmt/core/apiTypes/entityActions';
import type { EntityId, ModuleMeta } from '@/hmt/core/entities/status';
import { Color } from '@/hmt/core/host/colors';
import { groupModule } from '@/hmt/core/records/groupModule';
import { individualModule } from '@/hmt/core/records/individualModule';
import { useModuleSelector } from '@/hmt/core/store/context';
import { useGroupMembersMeta } from '@/hmt/groups/model/groupPeople';
import { useIndividualGroup } from '@/hmt/groups/model/useIndividualGroup';
import { GroupRoute } from '@/hmt/groups/routes';
import { Cell } from '@/hmt/kit/cells/Cell';
import { StatusIcon } from '@/hmt/kit/controls/StatusIcon';
import { List } from '@/hmt/kit/lists/List';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { IndividualAvatar } from '@/hmt/kit/people/IndividualAvatar';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { TextButton } from '@/hmt/kit/press/TextButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { pluralize } from '@/lib/pluralize';
import { GroupMemberAvatar, GroupMemberAvatarCell } from './GroupMemberAvatar';
import { GroupMemberCell } from './GroupMemberCell';

interface Props {
  groupId: number;
}

const countOf = (word: string, count: number) => `${count} ${pluralize(word, count)}`;

/** A heading at the left, and a button at the right. */
export const GroupMembersToolbar = ({ children }: { children: ReactNode }) => (
  <Box alignItems="center" horizontal justifyContent="space-between" paddingHorizontal paddingVertical="sm">
    {children}
  </Box>
);

const Heading = ({ text }: { text: string }) => (
  <KitText accessibilityRole="header" type="alt1">
    {text}
  </KitText>
);

/** Hidden from those who may not see the members. */
export function GroupMembersButton({ groupId }: Props) {
  const group = useModuleSelector(groupModule.entitySelector(groupId));
  const openMembers = useRoute(GroupRoute.GroupMembers, { groupId });
  if (!checkEntityAction(group, 'canViewGroupMemberList')) return null;
  const canEdit = checkEntityAction(group, 'canChangeMembersStatus');
  return (
    <TextButton
      marginRight="collapseScreen"
      onPress={openMembers}
      secondary
      text={canEdit ? 'View/Edit Members' : 'View Members'}
      textTransform="none"
      textType="text9"
    />
  );
}

const MAX_ROWS = 5;
const STRIP_HEIGHT = 88;
const stripContentStyle = { paddingHorizontal: 16, paddingVertical: 8 };

interface PeopleProps {
  meta: ModuleMeta;
  rowComponent: ComponentType<{ id: EntityId }>;
}

/** Rows for a few people. More are a strip that scrolls sideways, so that the screen stays short. */
function People({ meta, rowComponent: Row }: PeopleProps) {
  if (meta.items.length > MAX_ROWS) {
    return (
      <List<EntityId>
        cellComponent={GroupMemberAvatarCell}
        contentContainerStyle={stripContentStyle}
        flex={false}
        height={STRIP_HEIGHT}
        horizontal
        meta={meta}
      />
    );
  }
  return (
    <Box>
      {meta.items.map((id, index) => (
        <Fragment key={id}>
          {index > 0 && <Divider isInset />}
          <Row id={id} />
        </Fragment>
      ))}
    </Box>
  );
}

/** A press writes to all of the group's leaders. */
function GroupLeaderCell({ id }: { id: EntityId }) {
  const membership = useIndividualGroup(id);
  const writeToLeaders = useRoute(GroupRoute.MessageGroupLeaders, { groupId: membership?.groupId });
  return (
    <Cell
      leftContent={<GroupMemberAvatar membership={membership} />}
      onPress={writeToLeaders}
      rightIcon="EmailFilled"
      rightIconColor={Color.primary}
      text={membership?.individual?.name}
    />
  );
}

/** For people outside of the group who may see its members. */
export function GroupLeadersOverview({ groupId }: Props) {
  const { leadersMeta, membersMeta } = useGroupMembersMeta(groupId);
  return (
    <>
      <GroupMembersToolbar>
        <Heading text="Leaders" />
        <GroupMembersButton groupId={groupId} />
      </GroupMembersToolbar>
      <People meta={leadersMeta} rowComponent={GroupLeaderCell} />
      {leadersMeta.items.length > MAX_ROWS && <Divider isInset />}
      <KitText color={Color.secondaryText} padding type="text10">
        {countOf('Member', membersMeta.paging.total)}
      </KitText>
    </>
  );
}

/** For the group's own people. */
export function GroupMembersOverview({ groupId }: Props) {
  const { leadersMeta, membersMeta, requestingMeta, combinedMeta } = useGroupMembersMeta(groupId);
  const [leaders, members, requests] = [leadersMeta, membersMeta, requestingMeta].map(
    ({ paging }) => paging.total,
  ) as [number, number, number];
  return (
    <>
      <GroupMembersToolbar>
        <Heading text={countOf('Member', members + leaders)} />
        <GroupMembersButton groupId={groupId} />
      </GroupMembersToolbar>
      <KitText color={Color.secondaryText} marginTop={-8} paddingBottom="sm" paddingHorizontal type="text10">
        {`${countOf('Leader', leaders)} • ${countOf('Member', members)}`}
        {requests > 0 && (
          <KitText color={Color.errorText} type="text10">{` • ${countOf('Request', requests)}`}</KitText>
        )}
      </KitText>
      <People meta={combinedMeta} rowComponent={GroupMemberCell} />
    </>
  );
}

const AVATAR_SIZE = 40;

/** For people who may not see the group's members. */
export function GroupMainLeaderCell({ groupId }: Props) {
  const group = useModuleSelector(groupModule.entitySelector(groupId));
  const leader = useModuleSelector(individualModule.entitySelector(group?.mainLeader));
  const writeToLeaders = useRoute(GroupRoute.MessageGroupLeaders, { groupId });
  const isVisible = checkEntityAction(leader, 'canViewProfile') || Boolean(leader?.name);
  const avatar = (
    <Box>
      <Box
        backgroundColor={Color.black}
        borderColor={Color.white}
        borderWidth={1}
        center
        circularDiameter={AVATAR_SIZE}
      >
        {isVisible ? (
          <IndividualAvatar diameter={AVATAR_SIZE - 2} id={leader?.id} />
        ) : (
          <IconButton diameter={24} name="LockClosed" />
        )}
      </Box>
      <Box bottom={0} position="absolute" right={0}>
        <StatusIcon name="Flag" />
      </Box>
    </Box>
  );
  return (
    <>
      <GroupMembersToolbar>
        <Heading text="Main Leader" />
      </GroupMembersToolbar>
      <Cell
        leftContent={avatar}
        onPress={writeToLeaders}
        rightIcon="Email"
        rightIconColor={Color.primary}
        text={isVisible ? (leader?.name ?? '') : 'Hidden Profile'}
      />
      <KitText color={Color.secondaryText} padding type="text10">
        {`${group?.memberCount ?? 0} Members`}
      </KitText>
    </>
  );
}
