/*
 * Shows two forms in the catalogue, one for a new event and one for a person's contact details.
 * Both put a header, scrolling fields and a save button inside a Form; the header and the button
 * read that form's state through useForm, so they have to be rendered inside it. A press on Save
 * runs submitForm, which leads to the Form's onSubmit and from there to a function wrapped by
 * useSubmit. The event's saving is simulated with a delay and a knob, while the contact form goes
 * through a bound store action and gets its replies from the story's answer function.
 */
import * as z from 'zod/mini';
import { action } from '@/catalogue/engine/action';
import { boolean } from '@/catalogue/engine/knobs';
import type { Individual } from '@/hmt/core/apiTypes/records';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useSuccessNotification } from '@/hmt/core/store/notification';
import { Button } from '@/hmt/kit/buttons/Button';
import { QuantityStepper } from '@/hmt/kit/controls/QuantityStepper';
import { FormDateField } from '@/hmt/kit/dates/FormDateField';
import {
  updateIndividualContactInfo,
  useEditIndividualContactInfoForm,
} from '@/hmt/kit/forms/contactInfo/contactInfo';
import { MobileCarrierPicker } from '@/hmt/kit/forms/contactInfo/MobileCarrierPicker';
import { makePhonePath, ProfileField, ProfileFieldPhone } from '@/hmt/kit/forms/contactInfo/profileFields';
import { FormHtmlInput } from '@/hmt/kit/forms/FormHtmlInput';
import { FormPhoneInput } from '@/hmt/kit/forms/FormPhoneInput';
import { FormPickerField } from '@/hmt/kit/forms/FormPickerField';
import { FormScrollView } from '@/hmt/kit/forms/FormScrollView';
import { FormSwitchCell } from '@/hmt/kit/forms/FormSwitchCell';
import { FormTextInput } from '@/hmt/kit/forms/FormTextInput';
import { getStringValidator } from '@/hmt/kit/forms/getStringValidator';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { HorizontalStack, VerticalStack } from '@/hmt/kit/primitives/Stack';
import { delay } from '@/lib/async/delay';
import { Form } from '@/lib/forms/Form';
import { useField, useForm } from '@/lib/forms/hooks';
import { showConfirmationAlert } from '@/platform/alert/dialogs';
import { answerReferenceLists } from './answers';
import { moduleStories } from './moduleStories';

/**
 * Takes no form as a prop: useForm finds the surrounding one, so the same header serves both forms
 * here.
 */
function FormHeader({ title }: { title: string }) {
  const { dirty } = useForm();
  // An untouched form gives true at once, and the dialog is never called. With changes, the result
  // is whatever showConfirmationAlert returns, so the header's onBack has to cope with both kinds
  // of result.
  const askBeforeLeaving = () =>
    !dirty ||
    showConfirmationAlert({
      title: 'Discard Changes?',
      message: 'Are you sure you want to discard your changes?',
      confirmationText: 'Discard',
    });
  return <ScreenHeader onBack={askBeforeLeaving} title={title} />;
}

/**
 * Stays disabled until something has changed and the values are valid. A form opened with valid
 * values therefore still can't be saved before an edit, and an edit that breaks a rule disables
 * the button again.
 */
function SaveButton() {
  const { dirty, isValid, isSubmitting, submitForm } = useForm();
  return <Button disabled={!dirty || !isValid} isPending={isSubmitting} onPress={submitForm} text="Save" />;
}

/**
 * QuantityStepper is given a value and a callback instead of a field name, so useField links it to
 * the form by hand. The name has to match the guests key of the initial values.
 */
function GuestsField() {
  const { value, setValue } = useField<number>('guests');
  return (
    <QuantityStepper
      label="Guests"
      max={9}
      onValueChange={setValue}
      text="Guest"
      value={value}
      variant="box"
    />
  );
}

/**
 * The ids are what the form stores, and the labels are what the picker shows. The initial value
 * 'W' must be one of these ids and stands for "Every week".
 */
const frequencies = [
  { id: 'D', label: 'Every day' },
  { id: 'W', label: 'Every week' },
  { id: 'M', label: 'Every month' },
];

/**
 * The position becomes the id: Monday is 0, Tuesday 1 and Wednesday 2. Since 0 is a real choice, a
 * day's id must not be tested for truthiness.
 */
const days = ['Monday', 'Tuesday', 'Wednesday'].map((label, id) => ({ id, label }));

/**
 * Only three fields have rules here. The date may be of any type, since Boolean merely rejects
 * falsy values and doesn't check that it can be parsed as a date. The days must be numbers, as the
 * picker's ids are, and an empty array fails with "Choose at least one day".
 */
const validationSchema = z.object({
  name: getStringValidator({ required: true, requiredMessage: 'Event name is required' }),
  date: z.unknown().check(z.refine(Boolean, 'Date is required')),
  days: z.array(z.number()).check(z.minLength(1, 'Choose at least one day')),
});

/**
 * The keys match the name props of the fields below. The empty days array breaks its minimum of
 * one, so the form starts out invalid. Its cast is needed because an empty literal alone doesn't
 * tell TypeScript that numbers will go in.
 */
const initialValues = {
  name: '',
  description: '',
  date: '',
  time: '2031-07-04T18:30:00',
  frequency: 'W',
  days: [] as number[],
  guests: 1,
  isPublic: false,
};

const contentStyle = { padding: 16, paddingBottom: 64 };

function EventForm() {
  // Read on each render, so the save function created in the same render closes over the knob's
  // current position.
  const isFailing = boolean('Saving fails', false);
  const showSuccess = useSuccessNotification();
  const [save] = useSubmit(
    async (values: object) => {
      // Logged before the wait, so the submitted values show up in the catalogue even when saving
      // is set to fail.
      action('Save')(values);
      // Keeps the promise open for 600 milliseconds, which leaves time to see the pending state of
      // the submission.
      await delay(600);
      // The outcome is reported as a boolean, not by throwing: with the knob off it is true, with
      // the knob on it is false.
      return !isFailing;
    },
    { onSuccess: () => showSuccess('Event saved') },
  );
  return (
    <Form initialValues={initialValues} onSubmit={save} validationSchema={validationSchema}>
      <FormHeader title="New event" />
      <FormScrollView contentContainerStyle={contentStyle}>
        <VerticalStack>
          <FormTextInput
            isRequired
            label="Event name"
            maxLength={40}
            name="name"
            placeholder="Add a name..."
            variant="box"
          />
          <FormHtmlInput
            label="Description"
            maxCharacterCount={500}
            name="description"
            placeholder="Add a description..."
            variant="box"
          />
          <FormDateField isRequired label="Date" name="date" placeholder="Choose" variant="box" />
          <HorizontalStack vAlign="flex-start">
            <FormDateField label="Time" minuteInterval={15} mode="time" name="time" variant="box" />
            <FormPickerField items={frequencies} label="Frequency" name="frequency" variant="box" />
          </HorizontalStack>
          <FormPickerField allowMultiple isRequired items={days} label="Days" name="days" variant="box" />
          <GuestsField />
          <FormSwitchCell hideBorder label="Everybody can see it" name="isPublic" paddingHorizontal={false} />
          <SaveButton />
        </VerticalStack>
      </FormScrollView>
    </Form>
  );
}

export const formStories = moduleStories('Church management|Form', { Event: EventForm }, { isPushed: true });

/**
 * Holds just the fields this form needs, hence the cast to the full record type. The id has to
 * stay equal to the key 7 in the story's state, or the form would look up a person who isn't
 * there.
 */
const ruth = {
  id: 7,
  firstName: 'Ruth',
  lastName: 'Oickle',
  phone: { mobile: '902-555-0141', home: null, work: null, mobileCarrierId: 2 },
} as Individual;

/**
 * The hook's props are spread first, so the onSubmit written here wins over one that the hook
 * might return. It adds the person's id, because the Form hands over the values alone.
 */
function ContactInfo() {
  const [save] = useSubmit(useBoundAction(updateIndividualContactInfo), { errorText: null });
  return (
    <Form {...useEditIndividualContactInfoForm(ruth.id)} onSubmit={values => save(ruth.id, values)}>
      <FormHeader title="Edit contact" />
      <FormScrollView contentContainerStyle={contentStyle}>
        <VerticalStack>
          <FormTextInput editable={false} label="First Name" name={ProfileField.FirstName} variant="flat" />
          <FormTextInput editable={false} label="Last Name" name={ProfileField.LastName} variant="flat" />
          <FormPhoneInput
            label="Mobile Number"
            name={makePhonePath(ProfileFieldPhone.Mobile)}
            variant="box"
          />
          <MobileCarrierPicker
            label="Carrier"
            name={makePhonePath(ProfileFieldPhone.MobileCarrierId)}
            pickerPrompt="Choose Your Mobile Carrier"
            variant="box"
          />
          <SaveButton />
        </VerticalStack>
      </FormScrollView>
    </Form>
  );
}

export const contactInfoStories = moduleStories(
  'Church management|Contact info',
  { 'Edit contact': ContactInfo },
  {
    // A put gets the unchanged fixture back, whatever was typed: after a new mobile number is
    // saved, the reply still carries 902-555-0141. Requests with other methods are passed on to
    // the shared reference lists.
    answer: request => (request.method === 'put' ? { data: ruth } : answerReferenceLists(request)),
    isPushed: true,
    state: { entities: { individuals: { 7: ruth } } } as object,
  },
);
