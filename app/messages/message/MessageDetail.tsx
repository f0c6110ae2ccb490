// Connects a plain message's body to the store, and reads its buttons.
import { useState } from 'react';
import { actionLookup } from '@/app/content/actions/actionLookup';
import { Analytics } from '@/app/core/analytics/analytics';
import { featureFlags } from '@/app/core/config/flags';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import type { Settings } from '@/app/design/church/settings';
import { navigateToGivingLink } from '@/app/giving/givingLink';
import { getAudioPlayer } from '@/app/media/audio/audioPlayer';
import { getVideo, setMiniPlayer } from '@/app/media/video/videos';
import type { ReceivedMessage } from '@/app/messages/inbox/messages';
import { type MessageOrigin, sendViewMessageEvent } from '@/app/messages/messageAnalytics';
import { openDeepLink } from '@/app/navigation/deepLink';
import { DeepLinkCampaignSource, DeepLinkTarget } from '@/app/navigation/names';
import type { ContentTarget } from '@/app/navigation/tabs';
import { type MessageAction, MessageActionDao } from '@/app/storage/userData/MessageActionDao';
import { useMount } from '@/lib/hooks/useMount';
import { afterInteractions } from './afterInteractions';
import { MessageBody } from './MessageBody';

interface Props extends MessageOrigin {
  message: ReceivedMessage;
  settings: Settings;
  open(target: ContentTarget): void;
}

function sendCampaignEvent(containerId: string, itemId?: string) {
  if (featureFlags.DEEP_LINK_ANALYTICS()) {
    Analytics.saveEvent({
      event: 'DeepLinkCampaign',
      attributes: {
        UUID: itemId ?? containerId,
        Type: itemId ? DeepLinkTarget.ITEM : DeepLinkTarget.CONTAINER,
        Source: DeepLinkCampaignSource.INTERNAL,
      },
    });
  }
}

export function MessageDetail({ message, modal, position, settings, open }: Props) {
  const dispatch = useAppDispatch();
  const audioPlayer = useAppSelector(getAudioPlayer);
  const videos = useAppSelector(getVideo);
  // A message that just came from the server has `actions` of another shape, so they are always read from the database.
  const [actions, setActions] = useState<MessageAction[]>([]);

  useMount(() =>
    afterInteractions(async () => {
      sendViewMessageEvent(message.uuid, 'Message', { modal, position });
      const stored = await new MessageActionDao().getActionsByMessage(message.uuid);
      if (!stored) console.warn("The message's actions couldn't be read", message.uuid);
      else if (stored.length > 0) setActions(stored);
    }),
  );

  return (
    <MessageBody
      {...message}
      actions={actions}
      modal={modal}
      open={open}
      settings={settings}
      dispatch={dispatch}
      audio_player={audioPlayer}
      videos={videos}
      setMiniPlayer={isMini => dispatch(setMiniPlayer(isMini))}
      actionLookup={actionLookup}
      analyticsSaveEvent={Analytics.saveEvent}
      navigateToGivingLink={link => dispatch(navigateToGivingLink({ giving_link: link, source: 'Content' }))}
      navigateToDeepLink={(containerId, itemId) => {
        sendCampaignEvent(containerId, itemId);
        void dispatch(openDeepLink({ containerId, itemId }));
      }}
    />
  );
}
