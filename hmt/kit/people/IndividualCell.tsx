import type { Individual } from '@/hmt/core/apiTypes/records';
import { individualModule } from '@/hmt/core/records/individualModule';
import { useModuleSelector } from '@/hmt/core/store/context';
import { Cell, type CellProps } from '@/hmt/kit/cells/Cell';
import type { ColorValue } from '@/hmt/kit/style/families';
import { BasicIndividualAvatar } from './IndividualAvatar';

type TextOf = (individual: Individual) => string;

interface Props extends Omit<CellProps, 'id' | 'onPress' | 'subtext' | 'supertext' | 'text'> {
  /** Without it the cell can't be pressed. */
  onPress?: (individual: Individual) => void;
  subtext?: string;
  supertext?: string;
  /** Gives the subtext, if there is none. */
  getSubtext?: TextOf;
  getSupertext?: TextOf;
  /** Leave it out where nobody is ever checked. */
  isChecked?: boolean;
  /** Shown, like all borders of a cell, with an `elevation`. */
  borderColor?: ColorValue;
  checkedBorderColor?: ColorValue;
}

const HEIGHT = 80;

export function BasicIndividualCell({
  individual,
  onPress,
  subtext,
  supertext,
  getSubtext,
  getSupertext,
  isChecked,
  borderColor,
  checkedBorderColor,
  leftContent,
  ...cell
}: Props & { individual: Individual }) {
  return (
    <Cell
      borderColor={isChecked ? checkedBorderColor : borderColor}
      height={HEIGHT}
      {...cell}
      leftContent={leftContent ?? <BasicIndividualAvatar individual={individual} isChecked={isChecked} />}
      onPress={onPress && (() => onPress(individual))}
      subtext={subtext ?? getSubtext?.(individual)}
      supertext={supertext ?? getSupertext?.(individual)}
      text={individual.name}
    />
  );
}

/** Renders nothing while the person isn't in the store. */
export function IndividualCell({ id, ...cell }: Props & { id: number | null | undefined }) {
  const individual = useModuleSelector(individualModule.entitySelector(id));
  return individual && <BasicIndividualCell {...cell} individual={individual} />;
}
