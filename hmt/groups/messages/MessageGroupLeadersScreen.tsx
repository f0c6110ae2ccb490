// Lets anybody who looks at a group write to its leaders.
import { useMemo } from 'react';
import * as z from 'zod/mini';
import { groupsAnalytics } from '@/hmt/core/analytics';
import type { LeadersMessageContent } from '@/hmt/core/apiTypes/groupRecords';
import { useCurrentUser } from '@/hmt/core/records/currentUser';
import { groupModule } from '@/hmt/core/records/groupModule';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import { useSuccessNotification } from '@/hmt/core/store/notification';
import { getFirstNameValidator, getLastNameValidator } from '@/hmt/kit/forms/contactInfo/contactInfo';
import { FormScrollView } from '@/hmt/kit/forms/FormScrollView';
import { FormTextInput } from '@/hmt/kit/forms/FormTextInput';
import { getStringValidator } from '@/hmt/kit/forms/getStringValidator';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { InputLabel } from '@/hmt/kit/inputs/InputCaption';
import { FixedActionButton } from '@/hmt/kit/lists/FixedActionButton';
import { useLeaveWhenDone, useNavigationParam } from '@/hmt/kit/navigation/hooks';
import {
  discardMessageQuestion,
  MAY_BE_SENT,
  useDiscardQuestion,
} from '@/hmt/kit/navigation/useDiscardQuestion';
import { Box } from '@/hmt/kit/primitives/Box';
import { fixedButtonScrollStyle } from '@/hmt/kit/primitives/ScreenScrollView';
import { Form } from '@/lib/forms/Form';
import { useForm } from '@/lib/forms/hooks';
import { getEmailValidator } from './getEmailValidator';
import { messageModule } from './messageModules';

export const MessageGroupLeadersField = {
  firstName: 'firstName',
  lastName: 'lastName',
  email: 'email',
  body: 'body',
} as const;

interface Sender {
  firstName?: string | null;
  lastName?: string | null;
  email?: string | null;
}

export const createGroupLeaderMessage = (
  group: { name: string } | null,
  user: Sender | null,
): LeadersMessageContent => ({
  pinned: false,
  locked: false,
  leadersOnly: true,
  subject: `${group?.name ?? ''} Inquiry`,
  firstName: user?.firstName ?? '',
  lastName: user?.lastName ?? '',
  email: user?.email ?? '',
  body: '',
});

const validationSchema = z.object({
  firstName: getFirstNameValidator(),
  lastName: getLastNameValidator(),
  email: getEmailValidator(),
  body: getStringValidator({ required: true, requiredMessage: 'Message is required' }),
});

export function MessageGroupLeadersScreen() {
  const groupId = useNavigationParam('groupId', 0);
  const group = useModuleSelector(groupModule.entitySelector(groupId));
  const user = useCurrentUser();
  const initialValues = useMemo(() => createGroupLeaderMessage(group, user), [group, user]);
  const dispatch = useModuleDispatch();
  const leave = useLeaveWhenDone();
  const showSuccess = useSuccessNotification();
  const [send] = useSubmit(
    (data: LeadersMessageContent) => {
      groupsAnalytics.sendEvent('LeaderMessageSent', groupId);
      // Phones put a blank after an address that they complete.
      const trimmed = { ...data, email: data.email.trim() };
      return dispatch(messageModule.messageLeaders.execute, { groupId, data: trimmed });
    },
    {
      errorText: 'Error sending your message.',
      unansweredText: MAY_BE_SENT,
      onSuccess() {
        showSuccess('Message Sent!');
        leave();
      },
    },
  );
  return (
    <Form initialValues={initialValues} onSubmit={send} validationSchema={validationSchema}>
      <Header />
      <FormScrollView contentContainerStyle={contentStyle} style={fixedButtonScrollStyle}>
        <Box>
          <InputLabel label="Name" paddingLeft />
          <FormTextInput
            {...shortText}
            accessibilityLabel="First name"
            autoComplete="given-name"
            hasError={false}
            name={MessageGroupLeadersField.firstName}
            placeholder="First name..."
            subtext={null}
            variant="borderTop"
          />
          <FormTextInput
            {...shortText}
            accessibilityLabel="Last name"
            autoComplete="family-name"
            hasError={false}
            name={MessageGroupLeadersField.lastName}
            placeholder="Last name..."
            subtext={null}
          />
        </Box>
        <FormTextInput
          {...shortText}
          autoCapitalize="none"
          autoComplete="email"
          keyboardType="email-address"
          label="Email Address"
          maxLength={MAX_EMAIL_LENGTH}
          name={MessageGroupLeadersField.email}
          placeholder="Add email..."
        />
        <FormTextInput
          label="Message"
          minHeight={120}
          multiline
          name={MessageGroupLeadersField.body}
          placeholder="Start typing..."
        />
      </FormScrollView>
      <SendButton />
    </Form>
  );
}

/** The longest that mail servers accept. */
const MAX_EMAIL_LENGTH = 254;
const shortText = { clearButtonMode: 'while-editing', hideCloseButton: true, maxLength: 40 } as const;
const contentStyle = { gap: 24, paddingVertical: 24 };

function Header() {
  const { dirty, isSubmitting } = useForm();
  useDiscardQuestion(() => dirty, discardMessageQuestion, isSubmitting);
  return <ScreenHeader title="Message Leader" />;
}

function SendButton() {
  const { dirty, isValid, isSubmitting, submitForm } = useForm();
  return (
    <FixedActionButton
      disabled={!dirty || !isValid || isSubmitting}
      isPending={isSubmitting}
      onPress={() => void submitForm()}
      text="Send"
    />
  );
}
