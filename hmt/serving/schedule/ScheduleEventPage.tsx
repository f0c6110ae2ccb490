// One event of a schedule: its teams, their positions, and who serves in them.
import { Fragment, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import type { EventPosition, ScheduleEvent } from '@/hmt/core/apiTypes/servingRecords';
import { Color } from '@/hmt/core/host/colors';
import { useColorSchemeValue, useTheme } from '@/hmt/core/host/theme';
import { Cell } from '@/hmt/kit/cells/Cell';
import { SectionList } from '@/hmt/kit/lists/SectionList';
import type { Section } from '@/hmt/kit/lists/sections';
import { BasicIndividualAvatar } from '@/hmt/kit/people/IndividualAvatar';
import { Box } from '@/hmt/kit/primitives/Box';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { AvatarWithStatus } from '@/hmt/serving/components/AvatarWithStatus';
import { convertHexToRgb } from '@/lib/convertHexToRgb';
import { memoizeByKey } from '@/lib/memoizeByKey';

export function ScheduleEventPage({ event }: { event: ScheduleEvent }) {
  const { background } = useTheme().colors;
  const sections = useMemo(
    () =>
      event.eventTeams.map(({ id, team, eventPositions }) => ({
        id: String(id),
        title: team.name,
        data: eventPositions,
      })),
    [event],
  );
  return (
    <SectionList
      cellComponent={ScheduleEventPositionBlock}
      renderSectionHeader={getRenderScheduleEventTeamName(convertHexToRgb(background, 0.95))}
      sections={sections}
      testID={`event-${event.id}`}
      variant="minimal"
    />
  );
}

/** The same renderer for the same color, so that the list doesn't re-render. */
export const getRenderScheduleEventTeamName = memoizeByKey(
  (backgroundColor: string) =>
    ({ id, title }: Section<EventPosition>) => (
      <Box
        backgroundColor={backgroundColor}
        paddingBottom="sm"
        paddingHorizontal
        paddingTop="lg"
        testID={`eventTeamName-${id}`}
      >
        <KitText accessibilityRole="header" type="alt2">
          {title}
        </KitText>
      </Box>
    ),
);

interface PositionProps {
  id: EventPosition;
  isFirst: boolean;
  isLast: boolean;
}

/** The positions of a team form one card. They are rows of their own, since a team can have many people. */
function ScheduleEventPositionBlock({ id: { id, position, assignments }, isFirst, isLast }: PositionProps) {
  return (
    <Box
      backgroundColor={useColorSchemeValue(Color.greyLight300, Color.cardBackground)}
      marginHorizontal
      style={[styles.clipped, isFirst && styles.top, isLast && styles.bottom]}
      testID={`eventPosition-${id}`}
    >
      <KitText padding="sm" type="alt2">
        {position.name}
      </KitText>
      <Box backgroundColor={Color.cardBackground}>
        {assignments.map((assignment, index) => (
          <Fragment key={assignment.id}>
            {index > 0 && <Divider isInset />}
            <ScheduleAssignmentCell assignment={assignment} />
          </Fragment>
        ))}
        {assignments.length === 0 && (
          <Box center height={64} paddingHorizontal>
            <KitText align="center" color={Color.secondaryText} type="text9">
              No one is assigned for this position yet.
            </KitText>
          </Box>
        )}
      </Box>
    </Box>
  );
}

const radius = 4;
const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  top: { borderTopLeftRadius: radius, borderTopRightRadius: radius },
  bottom: { borderBottomLeftRadius: radius, borderBottomRightRadius: radius },
});

function ScheduleAssignmentCell({ assignment }: { assignment: EventPosition['assignments'][number] }) {
  const { individual } = assignment.volunteer;
  return (
    <Cell
      leftContent={
        <AvatarWithStatus assignment={assignment}>
          <BasicIndividualAvatar individual={individual} />
        </AvatarWithStatus>
      }
      testID={`assignment-${assignment.id}`}
      text={individual.name}
    />
  );
}
