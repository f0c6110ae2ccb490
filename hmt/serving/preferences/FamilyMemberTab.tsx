import { Color } from '@/hmt/core/host/colors';
import { individualModule } from '@/hmt/core/records/individualModule';
import { useModuleSelector } from '@/hmt/core/store/context';
import { IndividualAvatar } from '@/hmt/kit/people/IndividualAvatar';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';

interface Props {
  individualId: number;
  isActive: boolean;
}

export function FamilyMemberTab({ individualId, isActive }: Props) {
  const individual = useModuleSelector(individualModule.entitySelector(individualId));
  return (
    <Box alignItems="center" minWidth={64} padding="sm" style={{ gap: 4 }}>
      <IndividualAvatar id={individualId} />
      <KitText color={isActive ? Color.primary : Color.secondaryText} fontSize={11} numberOfLines={1}>
        {individual?.firstName}
      </KitText>
    </Box>
  );
}
