import { Fragment } from 'react';
import { servingAnalytics } from '@/hmt/core/analytics';
import type { ServingAttachment } from '@/hmt/core/apiTypes/servingRecords';
import { getMagicLink } from '@/hmt/core/auth/signIn';
import { Color } from '@/hmt/core/host/colors';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { showErrorNotification } from '@/hmt/core/store/notification';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { hasScheme } from '@/lib/withScheme';
import { links } from '@/platform/links';
import { CardSection } from './CardSection';

interface Props {
  attachments: readonly ServingAttachment[] | null | undefined;
  title?: string;
}

/** Files and links. Renders nothing if there are none. */
export function AttachmentsSection({ attachments, title = 'files & links' }: Props) {
  if (!attachments?.length) return null;
  return (
    <CardSection marginTop="lg" testID="itemAttatchmentSection" title={title}>
      {attachments.map((attachment, index) => (
        <Fragment key={attachment.id}>
          {index > 0 && <Divider isInset />}
          <AttachmentRow attachment={attachment} />
        </Fragment>
      ))}
    </CardSection>
  );
}

/** Opens it in the browser or in another app, or tells the user that it can't be opened. */
const openAttachment =
  ({ sourceType, url }: ServingAttachment): ModuleThunk<Promise<void>> =>
  async dispatch => {
    try {
      if (sourceType === 'chordpro') await links.open(await dispatch(getMagicLink, url));
      else await links.open(hasScheme(url) ? url : `https://${url}`);
    } catch {
      dispatch(showErrorNotification, 'Failed to open url.');
    }
  };

function getText({ sourceType, label, url }: ServingAttachment): string {
  if (sourceType !== 'link') return label;
  return label ? `${label} (${url})` : url;
}

function AttachmentRow({ attachment }: { attachment: ServingAttachment }) {
  const open = useBoundAction(openAttachment);
  const text = getText(attachment);
  return (
    <Touchable
      accessibilityLabel={text || attachment.url}
      accessibilityRole="link"
      activeType="opacity"
      onPress={() => {
        servingAnalytics.sendEvent('ServicePlanItemAttachmentPressed', attachment.id);
        void open(attachment);
      }}
      padding
    >
      <KitText color={Color.primary} ellipsizeMode="middle" numberOfLines={1} type="text10">
        {text}
      </KitText>
    </Touchable>
  );
}
