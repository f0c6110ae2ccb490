import { MessageBody } from '@/app/messages/message/MessageBody';
import { MessageUnavailable } from '@/app/messages/message/MessageUnavailable';
import { messageActions, messageBodyProps } from '@/catalogue/fixtures/messageBody';
import { pictureUrl } from '@/catalogue/fixtures/pictureUrl';

const subtitle = 'New sermon available - “God’s Leader”';
const picture = pictureUrl('lighthouse/harbour-morning/lmw.jpg');

export const messageStories = {
  'Simple Message': () => <MessageBody {...messageBodyProps} />,
  'Message with subtitle': () => <MessageBody {...messageBodyProps} subtitle={subtitle} />,
  'Message with image': () => <MessageBody {...messageBodyProps} image_url={picture} />,
  'Message with actions': () => <MessageBody {...messageBodyProps} actions={messageActions} />,
  'Message with image, subtitle & actions': () => (
    <MessageBody {...messageBodyProps} subtitle={subtitle} image_url={picture} actions={messageActions} />
  ),
  Unavailable: MessageUnavailable,
};
