// The form in which a need is written or edited.
import { useMemo, useState } from 'react';
import { useCurrentUserId } from '@/hmt/core/records/currentUser';
import { FormHtmlInput } from '@/hmt/kit/forms/FormHtmlInput';
import { FormScrollView } from '@/hmt/kit/forms/FormScrollView';
import { FormSwitchCell } from '@/hmt/kit/forms/FormSwitchCell';
import { FormTextInput } from '@/hmt/kit/forms/FormTextInput';
import { HeaderFlatButton } from '@/hmt/kit/header/HeaderFlatButton';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { useDiscardQuestion } from '@/hmt/kit/navigation/useDiscardQuestion';
import { extraScrollStyle } from '@/hmt/kit/primitives/ScreenScrollView';
import { Form } from '@/lib/forms/Form';
import { useForm } from '@/lib/forms/hooks';
import { NeedCoordinatorField } from './NeedCoordinatorField';
import { NeedItemsField } from './NeedItemsField';
import {
  getEmptyNeed,
  MAY_BE_SAVED,
  ManageNeedContext,
  ManageNeedField,
  type NeedFormValues,
  needSchema,
} from './needForm';

interface Props {
  groupId: number;
  /** Absent for a new need. */
  needId?: number;
  /** The values of the need that is edited. */
  initialData?: NeedFormValues;
  /** Resolves to whether it succeeded. On failure the form keeps everything. */
  onSave(values: NeedFormValues): Promise<boolean>;
}

export function ManageNeedForm({ groupId, needId, initialData, onSave }: Props) {
  const userId = useCurrentUserId();
  const [emptyNeed] = useState(() => getEmptyNeed(userId));
  const managed = useMemo(() => ({ groupId, needId }), [groupId, needId]);
  // A part of the need may be saved, so that saving makes sense even without a further change.
  const [hasFailed, setHasFailed] = useState(false);
  const save = async (values: NeedFormValues) => setHasFailed(!(await onSave(values)));
  return (
    <Form initialValues={initialData ?? emptyNeed} onSubmit={save} validationSchema={needSchema}>
      <ManageNeedContext value={managed}>
        <Header canRepeat={hasFailed} isEdit={needId !== undefined} />
        <FormScrollView contentContainerStyle={contentStyle}>
          <FormTextInput
            clearButtonMode="while-editing"
            isRequired
            label="Title"
            maxLength={40}
            name={ManageNeedField.name}
            placeholder="Add a title..."
          />
          <FormHtmlInput
            alwaysShowToolbar
            label="Description"
            name={ManageNeedField.description}
            placeholder="Add a description..."
          />
          <NeedCoordinatorField />
          <FormSwitchCell
            label="Include this Need in the Public Needs list"
            name={ManageNeedField.isPublic}
          />
          <NeedItemsField />
        </FormScrollView>
      </ManageNeedContext>
    </Form>
  );
}

const contentStyle = [extraScrollStyle, { gap: 24, paddingTop: 24 }];

function Header({ isEdit, canRepeat }: { isEdit: boolean; canRepeat: boolean }) {
  const { dirty, isValid, isSubmitting, submitForm } = useForm();
  const question = {
    title: isEdit ? 'Discard Changes?' : 'Discard Need?',
    message: `Are you sure you want to discard ${isEdit ? 'your changes' : 'this need'}?`,
    unansweredText: MAY_BE_SAVED,
  };
  useDiscardQuestion(() => dirty || canRepeat, question, isSubmitting);
  const saveButton = (
    <HeaderFlatButton
      disabled={(!dirty && !canRepeat) || !isValid}
      isPending={isSubmitting}
      onPress={() => void submitForm()}
      text="Save"
    />
  );
  return <ScreenHeader rightActions={saveButton} title={isEdit ? 'Edit Need' : 'New Need'} />;
}
