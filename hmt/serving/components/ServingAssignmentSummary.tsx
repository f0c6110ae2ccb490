import { AssignmentStatus } from '@/hmt/core/apiTypes/serving';
import type { ServingAssignment } from '@/hmt/core/apiTypes/servingRecords';
import { Color } from '@/hmt/core/host/colors';
import { individualModule } from '@/hmt/core/records/individualModule';
import { useModuleSelector } from '@/hmt/core/store/context';
import { BasicIndividualAvatar } from '@/hmt/kit/people/IndividualAvatar';
import type { ShownIndividual } from '@/hmt/kit/people/types';
import { Box } from '@/hmt/kit/primitives/Box';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { familyFilterSelectors } from '@/hmt/serving/model/familyFilter';
import { ServingEventCells } from './ServingEventCells';

/** A stored assignment has the person's id, and one inside a request the person. */
export type ShownAssignment = Omit<ServingAssignment, 'volunteer'> & {
  volunteer: { individual: number | ShownIndividual };
};

/** Who serves, in which position, and when. The person is shown only beside others of the family. */
export function ServingAssignmentSummary({ assignment }: { assignment: ShownAssignment }) {
  const { associatedEvents, event, position, status, team, volunteer } = assignment;
  const hasFamilyFilter = useModuleSelector(familyFilterSelectors.hasFamilyFilter);
  return (
    <Box>
      <Box alignItems="center" paddingBottom paddingHorizontal>
        {hasFamilyFilter && <Volunteer individual={volunteer.individual} />}
        <KitText
          align="center"
          textDecorationLine={status === AssignmentStatus.Declined ? 'line-through' : undefined}
          type="text2"
        >
          {position.name}
        </KitText>
        {team && (
          <KitText align="center" color={Color.secondaryText}>
            {team.name}
          </KitText>
        )}
      </Box>
      <Divider />
      <ServingEventCells events={associatedEvents?.length ? associatedEvents : [event]} />
    </Box>
  );
}

function Volunteer({ individual }: { individual: number | ShownIndividual }) {
  const stored = useModuleSelector(
    individualModule.entitySelector(typeof individual === 'number' ? individual : null),
  );
  const person = typeof individual === 'number' ? stored : individual;
  if (!person) return null;
  return (
    <Box alignItems="center" paddingBottom>
      <BasicIndividualAvatar individual={person} />
      <KitText marginTop="xs" type="text10">
        {person.name}
      </KitText>
    </Box>
  );
}
