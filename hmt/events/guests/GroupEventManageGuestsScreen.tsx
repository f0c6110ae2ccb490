// Invites people to an event.
import { useEffect, useRef, useState } from 'react';
import { groupEventsAnalytics } from '@/hmt/core/analytics';
import { Color } from '@/hmt/core/host/colors';
import { individualModule } from '@/hmt/core/records/individualModule';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import { eventModule } from '@/hmt/events/model/eventModule';
import { GroupRoute } from '@/hmt/groups/routes';
import { Cell } from '@/hmt/kit/cells/Cell';
import { FormScrollView } from '@/hmt/kit/forms/FormScrollView';
import { HtmlInputField } from '@/hmt/kit/forms/HtmlInputField';
import { HeaderIcon } from '@/hmt/kit/header/HeaderIcon';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { FixedActionButton } from '@/hmt/kit/lists/FixedActionButton';
import { useModal } from '@/hmt/kit/modal/useModal';
import { useLeaveWhenDone, useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { useDiscardQuestion } from '@/hmt/kit/navigation/useDiscardQuestion';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { extraScrollStyle, fixedButtonScrollStyle } from '@/hmt/kit/primitives/ScreenScrollView';
import type { RichTextEditorHandle } from '@/hmt/kit/richText/editor/RichTextEditor';
import { pluralize } from '@/lib/pluralize';
import { eventGuestSelectors, eventGuestsActions } from './eventGuestsSlice';
import { InvitationSettingsModal } from './InvitationSettingsModal';
import { inviteEventGuests } from './inviteEventGuests';

/** The next invitation starts from nothing. */
function useResetOnLeave() {
  const dispatch = useModuleDispatch();
  useEffect(
    () => () => {
      dispatch(eventGuestsActions.reset());
      dispatch(individualModule.groupEventIndividuals.actions.replaceItems([]));
    },
    [dispatch],
  );
}

export function GroupEventManageGuestsScreen() {
  const eventId = useNavigationParam('eventId', 0);
  const event = useModuleSelector(eventModule.entitySelector(eventId));
  const settings = useModal(InvitationSettingsModal);
  const description = event?.description ?? '';
  const editor = useRef<RichTextEditorHandle>(null);
  const [isMessageChanged, setIsMessageChanged] = useState(false);
  const getMessage = async () => {
    const message = await editor.current?.getContent();
    return message === description ? undefined : message;
  };
  useResetOnLeave();

  const settingsButton = (
    <HeaderIcon
      accessibilityLabel="Invitation Settings"
      diameter={18}
      name="InformationFilled"
      onPress={() => settings.open()}
    />
  );
  return (
    <>
      <ScreenHeader rightActions={settingsButton} title="Invite" />
      <FormScrollView contentContainerStyle={extraScrollStyle} style={fixedButtonScrollStyle}>
        <EventGuestSummary eventId={eventId} />
        <HtmlInputField
          alwaysShowToolbar
          initialValue={description}
          // The message starts again from another description.
          key={description}
          label="Message"
          onChange={message => setIsMessageChanged(message !== description)}
          placeholder="Message..."
          ref={editor}
          testID="message"
        />
      </FormScrollView>
      <SendInvitesButton
        eventId={eventId}
        getMessage={getMessage}
        groupId={event?.group.id ?? 0}
        isMessageChanged={isMessageChanged}
      />
      {settings.render({ eventId })}
    </>
  );
}

export function EventGuestSummary({ eventId }: { eventId: number }) {
  const count = useModuleSelector(eventGuestSelectors.selectedCount);
  return (
    <Box backgroundColor={Color.cardBackground} borderVertical marginVertical="lg">
      <Box center paddingVertical="lg">
        <Box alignItems="center" horizontal>
          <IconButton diameter={32} fill={Color.secondaryText} name="PeopleFilled2" />
          <KitText marginLeft="sm" type="text2">
            {String(count)}
          </KitText>
        </Box>
        <KitText type="text10">{`${pluralize('Guest', count)} Selected`}</KitText>
      </Box>
      <Divider />
      <Cell
        onPress={useRoute(GroupRoute.GroupEventSelectGuests, { eventId })}
        rightIconColor={Color.primary}
        showRightChevron
        text={count > 0 ? 'Edit Guests' : 'Add Guests'}
        textColor={Color.primary}
      />
    </Box>
  );
}

interface SendProps {
  eventId: number;
  groupId: number;
  /** Gives nothing unless the user has changed it. */
  getMessage(): Promise<string | undefined>;
  isMessageChanged: boolean;
}

const discardQuestion = {
  title: 'Discard Invitation?',
  message: 'Are you sure you want to discard this invitation?',
  unansweredText: 'The guests may have been invited.',
};

export function SendInvitesButton({ eventId, groupId, getMessage, isMessageChanged }: SendProps) {
  const count = useModuleSelector(eventGuestSelectors.selectedCount);
  const isAllSelected = useModuleSelector(eventGuestSelectors.allSelected);
  const dispatch = useModuleDispatch();
  const [send, isSending] = useSubmit(
    async () => {
      const State = isAllSelected ? 'AllSelected' : 'IndividualsSelected';
      groupEventsAnalytics.sendEvent('InvitesSent', eventId, { State }, { ContentLength: count });
      return dispatch(inviteEventGuests, eventId, groupId, await getMessage());
    },
    {
      errorText: 'There was an error inviting the guests',
      unansweredText: discardQuestion.unansweredText,
      onSuccess: useLeaveWhenDone(),
    },
  );
  useDiscardQuestion(() => count > 0 || isMessageChanged, discardQuestion, isSending);
  return (
    <FixedActionButton
      disabled={count === 0}
      isPending={isSending}
      onPress={() => void send()}
      text="send invites"
    />
  );
}
