import { individualModule } from '@/hmt/core/records/individualModule';
import { useModuleSelector } from '@/hmt/core/store/context';
import { BasicIndividualAvatar } from '@/hmt/kit/people/IndividualAvatar';
import { Box } from '@/hmt/kit/primitives/Box';

interface Props {
  id: number;
  testID?: string;
}

/** Tells whose row it is, where no text does. Renders nothing while the person isn't in the store. */
export function FamilyAvatar({ id, testID }: Props) {
  const individual = useModuleSelector(individualModule.entitySelector(id));
  return (
    individual && (
      <Box accessibilityLabel={individual.name} accessibilityRole="image" accessible>
        <BasicIndividualAvatar individual={individual} testID={testID} />
      </Box>
    )
  );
}
