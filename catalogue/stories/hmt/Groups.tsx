/*
 * Shows people and group memberships as cells, avatars, badges, cards and the bar for joining a
 * group. The components get little more than an id and look up the rest in the store, so a story's
 * look is decided mainly by the state made with createGroupState. That is why one component can
 * serve several stories, and why the ids used here must agree with the keys given to that
 * function.
 */
import { action } from '@/catalogue/engine/action';
import { Color } from '@/hmt/core/host/colors';
import { JoinGroupActions } from '@/hmt/groups/details/JoinGroupActions';
import { GroupMemberCell } from '@/hmt/groups/members/GroupMemberCell';
import { IndividualGroupStatusBadge } from '@/hmt/groups/members/IndividualGroupStatusBadge';
import { useIndividualGroup } from '@/hmt/groups/model/useIndividualGroup';
import { IndividualGroupCell } from '@/hmt/groups/search/IndividualGroupCell';
import { IndividualAvatar } from '@/hmt/kit/people/IndividualAvatar';
import { IndividualCell } from '@/hmt/kit/people/IndividualCell';
import { Box } from '@/hmt/kit/primitives/Box';
import { createGroupState, membershipId } from './groupRecords';
import { moduleStories } from './moduleStories';
import { Variants } from './Variants';

const press = action('Press');

/**
 * The picture or the initials follow from the person's record, not from a prop: id 2 is the one
 * with a picture and id 3 the one without. Changing an id can make a label untrue.
 */
const PersonCells = () => (
  <Variants
    isWide
    variants={{
      'With a picture': <IndividualCell backgroundColor={Color.cardBackground} id={2} onPress={press} />,
      'With initials and lines': (
        <IndividualCell
          backgroundColor={Color.cardBackground}
          getSubtext={({ firstName }) => `${firstName} brings the bread`}
          id={3}
          supertext="Leader"
        />
      ),
      'Checked, on a card': (
        <IndividualCell checkedBorderColor={Color.primary} elevation={1} id={1} isChecked onPress={press} />
      ),
    }}
  />
);

/**
 * Each diameter becomes one labelled row, such as "24 points", with the same five avatars in it.
 * The rows can thus be compared by size and the columns by option.
 */
const Avatars = () => (
  <Variants
    variants={Object.fromEntries(
      [24, 40, 88].map(diameter => [
        `${diameter} points`,
        <Box alignItems="center" horizontal key={diameter} style={{ gap: 16 }}>
          <IndividualAvatar diameter={diameter} id={2} />
          <IndividualAvatar diameter={diameter} id={3} />
          <IndividualAvatar diameter={diameter} id={4} includeBorder />
          <IndividualAvatar diameter={diameter} id={1} isChecked />
          <IndividualAvatar diameter={diameter} id={3} includeName />
        </Box>,
      ]),
    )}
  />
);

export const personStories = moduleStories(
  'Church management|Person',
  { Cells: PersonCells, Avatars },
  { state: createGroupState({}) },
);

/**
 * The const assertion keeps the three literal types, from which Badge derives its variant prop.
 * Without it they would widen to string.
 */
const variants = ['full', 'icon', 'label'] as const;

/**
 * A component of its own because useIndividualGroup is a hook: called here, it runs once per
 * badge, whereas a call inside the map callbacks below would break the rules of hooks.
 */
const Badge = ({ id, variant }: { id: string; variant: (typeof variants)[number] }) => (
  <IndividualGroupStatusBadge membership={useIndividualGroup(id)} variant={variant} />
);

/**
 * The titles are tied to the memberships by position alone. Index 0, "Member", gives
 * membershipId(1), and index 3, "Coach", gives membershipId(4), so the order must match the roles
 * in the state of the "Status badges" story.
 */
const Badges = () => (
  <Variants
    variants={Object.fromEntries(
      ['Member', 'Leader', 'Invited', 'Coach'].map((title, index) => [
        title,
        <Box horizontal key={title} style={{ gap: 16 }}>
          {variants.map(variant => (
            <Badge id={membershipId(index + 1)} key={variant} variant={variant} />
          ))}
        </Box>,
      ]),
    )}
  />
);

const GroupCards = () => (
  <Variants
    variants={{
      'In a list': (
        <Box backgroundColor={Color.cardBackground} border elevation={1}>
          <IndividualGroupCell id={membershipId(1)} />
        </Box>
      ),
    }}
  />
);

const MemberCells = () => (
  <Variants
    isWide
    variants={{
      Leader: <GroupMemberCell id={membershipId(2)} />,
      'Around a birthday and an anniversary': <GroupMemberCell id={membershipId(3)} />,
      'Who has asked to join': <GroupMemberCell id={membershipId(4)} />,
    }}
  />
);

/**
 * Refers to membership 1 in every story; the differences between the join bars come from their
 * states.
 */
const JoinBar = () => <JoinGroupActions individualGroupId={membershipId(1)} />;

/**
 * Spread after the group state, so its appConfig replaces a whole one from there instead of being
 * merged into it.
 */
const visitor = { appConfig: { currentUserId: 0, tokens: { accessToken: '', refreshToken: '' } } };

/**
 * State belongs to a moduleStories call, so stories that need different records are split into
 * separate calls, even under one title. For the join bar, each entry of the object turns into its
 * own call: the key names the story and the value is its state.
 */
export const groupStories = [
  moduleStories(
    'Church management|Group',
    { 'Status badges': Badges, Card: GroupCards },
    { state: createGroupState({ 1: 'MEMBER', 2: 'MAIN_LEADER', 3: 'INVITED', 4: 'COACH' }) },
  ),
  moduleStories(
    'Church management|Group',
    { 'Full group': GroupCards },
    { state: createGroupState({ 1: null }, { full: true }) },
  ),
  moduleStories(
    'Church management|Group',
    { Members: MemberCells },
    { state: createGroupState({ 2: 'MAIN_LEADER', 3: 'MEMBER', 4: 'REQUESTING' }) },
  ),
  ...Object.entries({
    'Sign in': { ...createGroupState({ 1: null }), ...visitor },
    Invited: createGroupState({ 1: 'INVITED' }),
    Requested: createGroupState({ 1: 'REQUESTING' }),
    Full: createGroupState({ 1: null }, { full: true }),
    Open: createGroupState({ 1: null }),
    'By request': createGroupState({ 1: null }, { membershipType: 'REQUEST_REQUIRED' }),
  }).map(([name, state]) => moduleStories('Church management|Join bar', { [name]: JoinBar }, { state })),
];
