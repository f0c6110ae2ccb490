// Somebody who can get text messages, or "No One".
import type { Individual } from '@/hmt/core/apiTypes/records';
import { Color } from '@/hmt/core/host/colors';
import { useColorSchemeValue } from '@/hmt/core/host/theme';
import { Cell } from '@/hmt/kit/cells/Cell';
import { IndividualCell } from '@/hmt/kit/people/IndividualCell';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import type { IconName } from '@/hmt/kit/primitives/KitIcon';
import { hasMobile, hasMobileCarrier } from './familyPositions';

interface Props {
  /** Without it, the row is "No One". */
  id?: number;
  isSelected: boolean;
  /** Gets the person, if the row is one. */
  onPress(individual?: Individual): void;
}

function getSupertext(individual: Individual): string {
  if (!hasMobile(individual)) return 'Missing Mo. Number';
  return hasMobileCarrier(individual) ? '' : 'Missing Carrier';
}

export function TextRecipientCell({ id, isSelected, onPress }: Props) {
  const row = { accessibilityRole: 'checkbox', 'aria-checked': isSelected, elevation: 1 } as const;
  if (id === undefined) {
    const disc = <Disc icon="Disallowed" isSelected={isSelected} />;
    return <Cell {...row} height={80} leftContent={disc} onPress={() => onPress()} text="No One" />;
  }
  return (
    <IndividualCell
      {...row}
      getSupertext={getSupertext}
      id={id}
      leftContent={<Disc icon={isSelected ? 'BellActive' : 'Bell'} isSelected={isSelected} />}
      onPress={onPress}
      supertextColor={Color.primary}
    />
  );
}

function Disc({ icon, isSelected }: { icon: IconName; isSelected: boolean }) {
  const plain = useColorSchemeValue(Color.grey, Color.cardBackground);
  return (
    <Box backgroundColor={isSelected ? Color.primaryBackground : plain} center circularDiameter={40}>
      <IconButton diameter={24} name={icon} />
    </Box>
  );
}
