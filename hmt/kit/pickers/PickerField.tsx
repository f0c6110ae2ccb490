// A field that shows what is chosen, and opens a sheet to choose something else.
import { memo, type ReactNode } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { Cell, type CellProps } from '@/hmt/kit/cells/Cell';
import { getCellSize } from '@/hmt/kit/cells/cellSizes';
import type { PickerItem, PickerItemId } from '@/hmt/kit/cells/PickerItemRow';
import { listToCsv } from '@/hmt/kit/format/listToCsv';
import { InputLabelRow } from '@/hmt/kit/inputs/InputLabelRow';
import { type InputFrameProps, InputWrapper } from '@/hmt/kit/inputs/InputWrapper';
import { TextInputHeight } from '@/hmt/kit/inputs/inputHeights';
import { useModal } from '@/hmt/kit/modal/useModal';
import { Touchable } from '@/hmt/kit/press/Touchable';
import type { PickerChoice } from './PickerItems';
import { getChosenIds, PickerModal, type PickerModalProps } from './PickerModal';

type SheetOptions = Pick<PickerModalProps, 'allowMultiple' | 'requireSelection' | 'actionText'>;
type FrameOptions = Omit<InputFrameProps, 'paddingHorizontal'>;

interface Options<Id extends PickerItemId> extends SheetOptions, FrameOptions {
  items: readonly PickerItem<Id>[];
  /** Called after the sheet has closed, in whichever way. */
  onClose?: () => void;
  /** The title of the sheet, in place of the label. */
  pickerPrompt?: string;
  /** Shown while nothing is chosen. */
  placeholder?: string;
  /** The props of the cell that opens the sheet. */
  cellProps?: Partial<CellProps>;
  /** Without a `variant`, renders the chosen item, or the list of them, in place of the row. */
  children?: (chosen: PickerItem<Id> | PickerItem<Id>[] | undefined) => ReactNode;
}

/** With a `variant` it looks like the text fields; without one it is a row, which shows no error. */
export type PickerFieldProps<Id extends PickerItemId = PickerItemId> = Options<Id> & PickerChoice<Id>;

function findChosen(items: readonly PickerItem[], value: unknown) {
  const ids = getChosenIds(value);
  const chosen = items.filter(({ id }) => ids.includes(id));
  if (Array.isArray(value) && chosen.length > 0) return chosen;
  return chosen[0];
}

export const PickerField = memo(function PickerField({
  items,
  value,
  onChange,
  onClose,
  allowMultiple = false,
  requireSelection = false,
  actionText,
  label = '',
  pickerPrompt = label,
  placeholder = 'Select',
  editable = true,
  isRequired,
  variant,
  cellProps,
  children,
  testID = '',
  ...frame
}: PickerFieldProps) {
  const { render, open } = useModal<PickerModalProps>(PickerModal);
  const chosen = findChosen(items, value);
  const text = listToCsv([chosen ?? []].flat().map(item => item.label)) || placeholder;
  const button = {
    accessibilityLabel: label ? `${label}: ${text}` : text,
    activeType: 'opacity',
    disabled: !editable,
    onPress: () => void open(),
    testID: `${testID}Button`,
  } as const;
  const textColor = chosen ? undefined : Color.disabledText;

  const renderField = () => {
    if (variant) {
      return (
        <InputWrapper
          {...frame}
          editable={editable}
          isRequired={isRequired}
          label={label}
          paddingHorizontal={0}
          testID={testID}
          variant={variant}
        >
          <Cell
            {...button}
            // The frame is dimmed already.
            opacity={1}
            minHeight={TextInputHeight.InlineHeight}
            paddingVertical="sm"
            rightIcon="ChevronDown"
            rightIconDiameter={20}
            text={text}
            textColor={textColor}
            textType="body"
            {...cellProps}
          />
        </InputWrapper>
      );
    }
    if (children) {
      return (
        <Touchable {...button} alignItems="center" height={getCellSize('md')} horizontal>
          {children(chosen)}
        </Touchable>
      );
    }
    return (
      <InputLabelRow
        {...button}
        isRequired={isRequired}
        leftText={label}
        rightText={text}
        textColor={textColor}
        {...cellProps}
      />
    );
  };

  return (
    <>
      {renderField()}
      {render({
        actionText,
        allowMultiple,
        items,
        label: pickerPrompt,
        onClose,
        requireSelection,
        testID,
        ...({ value, onChange } as PickerChoice<PickerItemId>),
      })}
    </>
  );
}) as <Id extends PickerItemId>(props: PickerFieldProps<Id>) => ReactNode;
