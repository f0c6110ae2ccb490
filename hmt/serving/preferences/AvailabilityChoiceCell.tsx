// The choices of the availability editor.
import { IndividualServingPreference } from '@/hmt/core/apiTypes/serving';
import { Color } from '@/hmt/core/host/colors';
import { Cell } from '@/hmt/kit/cells/Cell';
import { useModal } from '@/hmt/kit/modal/useModal';
import { PickerModal, type PickerModalProps } from '@/hmt/kit/pickers/PickerModal';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { KitText } from '@/hmt/kit/primitives/KitText';
import {
  getServingAvailabilityLabel,
  individualServingAvailabilityWeekRange,
} from '@/hmt/serving/model/servingAvailability';
import { ordinalize } from '@/lib/ordinalize';
import { useIndividualServingAvailabilityContext } from './availabilityContext';

const { Unlimited, WeeksPerMonth, WeeksOfMonth } = IndividualServingPreference;

interface Props {
  text: string;
  isSelected: boolean;
  onPress(): void;
  /** Before the check mark. */
  rightText?: string;
  /** By default a selected row ignores presses. */
  canPressSelected?: boolean;
}

export const AvailabilityChoiceCell = ({
  text,
  isSelected,
  onPress,
  rightText,
  canPressSelected = false,
}: Props) => (
  <Cell
    accessibilityRole="radio"
    activeType="opacity"
    aria-checked={isSelected}
    height={45}
    onPress={() => {
      if (!isSelected || canPressSelected) onPress();
    }}
    paddingVertical={0}
    rightContent={
      isSelected && (
        <>
          {rightText && (
            <KitText color={Color.secondaryText} marginRight="sm" type="body">
              {rightText}
            </KitText>
          )}
          <IconButton fill={Color.primary} name="Check" />
        </>
      )
    }
    text={text}
    textType="body"
  />
);

export function UnlimitedAvailabilityCell() {
  const { currentPreferences, onPreferencesChange } = useIndividualServingAvailabilityContext();
  return (
    <AvailabilityChoiceCell
      isSelected={currentPreferences.preferenceType === Unlimited}
      onPress={() => onPreferencesChange(null, Unlimited)}
      text={getServingAvailabilityLabel(null, Unlimited)}
    />
  );
}

/** Up to so many weeks of a month. */
export function WeeksPerMonthCell({ weeks }: { weeks: number }) {
  const { currentPreferences, onPreferencesChange } = useIndividualServingAvailabilityContext();
  const { preference, preferenceType } = currentPreferences;
  return (
    <>
      <Divider isInset />
      <AvailabilityChoiceCell
        isSelected={preferenceType === WeeksPerMonth && Boolean(preference?.includes(weeks))}
        onPress={() => onPreferencesChange([weeks], WeeksPerMonth)}
        text={getServingAvailabilityLabel([weeks], WeeksPerMonth)}
      />
    </>
  );
}

const weekItems = individualServingAvailabilityWeekRange.map(id => ({ id, label: `${ordinalize(id)} Week` }));

/** Chosen weeks of a month. */
export function WeeksOfMonthCell() {
  const { currentPreferences, onPreferencesChange } = useIndividualServingAvailabilityContext();
  const { preference, preferenceType } = currentPreferences;
  const isSelected = preferenceType === WeeksOfMonth;
  const { render, open } = useModal<PickerModalProps<number>>(PickerModal);
  return (
    <>
      <AvailabilityChoiceCell
        canPressSelected
        isSelected={isSelected}
        onPress={() => void open()}
        rightText={getServingAvailabilityLabel(preference, WeeksOfMonth)}
        text="Specific Week(s)"
      />
      {render({
        allowMultiple: true,
        items: weekItems,
        label: 'Choose Specific Week(s)',
        onChange(weeks: number[]) {
          // The sheet also answers when it is closed without a choice.
          if (weeks.length > 0 || isSelected) onPreferencesChange(weeks, WeeksOfMonth);
        },
        testID: 'weeksOfMonthModal',
        value: (isSelected && preference) || [],
      })}
    </>
  );
}
