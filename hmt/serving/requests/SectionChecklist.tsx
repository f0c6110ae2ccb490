// People to choose from, in a card for each team.
import { memo, useMemo } from 'react';
import { Cell } from '@/hmt/kit/cells/Cell';
import { Checkbox } from '@/hmt/kit/cells/Checkbox';
import { Switch } from '@/hmt/kit/controls/Switch';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { CardSection } from '@/hmt/serving/components/CardSection';
import {
  ChecklistContextProvider,
  type ChecklistContextValue,
  checklistActions,
  useChecklistContext,
} from './checklist';

export interface RecipientItem {
  id: number;
  sectionId: number;
  sectionName: string;
  text: string;
  subtext: string;
}

interface Props {
  items: readonly RecipientItem[];
  /** What `useChecklist` gives. */
  checklistContext: ChecklistContextValue;
}

interface SectionProps {
  /** The people of one team. */
  items: readonly RecipientItem[];
}

export function SectionChecklist({ items, checklistContext }: Props) {
  const sections = useMemo(() => groupBySection(items), [items]);
  return (
    <ChecklistContextProvider value={checklistContext}>
      {sections.map(section => (
        <ChecklistSection items={section} key={section[0]!.sectionId} />
      ))}
    </ChecklistContextProvider>
  );
}

/** In ascending order of their ids, which a record keeps its whole-number keys in. */
function groupBySection(items: readonly RecipientItem[]): RecipientItem[][] {
  const sections: Record<number, RecipientItem[]> = {};
  for (const item of items) {
    sections[item.sectionId] ??= [];
    sections[item.sectionId]!.push(item);
  }
  return Object.values(sections);
}

/** Doesn't read the checklist itself, so that a tick re-renders none of the cards. */
function ChecklistSection({ items }: SectionProps) {
  const name = items[0]!.sectionName;
  return (
    <CardSection rightContent={<SelectAll items={items} />} testID={name} title={name}>
      <ChecklistCells items={items} />
    </CardSection>
  );
}

function SelectAll({ items }: SectionProps) {
  const { isSelected, dispatch } = useChecklistContext();
  const ids = items.map(({ id }) => id);
  const label = `Select All (${items.length})`;
  return (
    <Switch
      accessibilityLabel={`${label}, ${items[0]!.sectionName}`}
      label={label}
      on={ids.every(isSelected)}
      onChange={selected => dispatch(checklistActions.setIds(ids, selected))}
    />
  );
}

function ChecklistCells({ items }: SectionProps) {
  const { isSelected, dispatch } = useChecklistContext();
  return items.map((item, index) => (
    <ChecklistCell
      dispatch={dispatch}
      isFirst={index === 0}
      isSelected={isSelected(item.id)}
      item={item}
      key={item.id}
    />
  ));
}

interface CellProps extends Pick<ChecklistContextValue, 'dispatch'> {
  item: RecipientItem;
  isFirst: boolean;
  isSelected: boolean;
}

/** Re-renders, with the line above it, only when it is ticked or unticked itself. */
const ChecklistCell = memo(function ChecklistCell({ item, isFirst, isSelected, dispatch }: CellProps) {
  return (
    <>
      {!isFirst && <Divider isInset />}
      <Cell
        accessibilityRole="checkbox"
        aria-checked={isSelected}
        onPress={() => dispatch(checklistActions.toggleId(item.id))}
        rightContent={<Checkbox selected={isSelected} testID={isSelected ? 'selected' : 'unselected'} />}
        subtext={item.subtext}
        testID="sectionChecklistItemCell"
        text={item.text}
      />
    </>
  );
});
