// The banners at the top of the simulated phone: the newest text message, and the newest notification.
import { useState } from 'react';
import { expo } from '@/app.json';
import { usePhone } from './usePhone';
import { useRecorded } from './useRecorded';

/** The newest text since the page was opened, until its banner has gone. */
function useNewText() {
  const { recorded } = useRecorded('texts', 1);
  const [newest] = recorded ?? [];
  const [lastSeen, setLastSeen] = useState<string>();
  if (recorded && lastSeen === undefined) setLastSeen(newest?.sentAt ?? 'none');
  const isNew = lastSeen !== undefined && newest !== undefined && newest.sentAt !== lastSeen;
  return { text: isNew ? newest : undefined, markSeen: () => setLastSeen(newest?.sentAt) };
}

/** Each goes when its animation ends, which pauses while the panel covers the phone. */
export function Banners() {
  const { phone, page } = usePhone();
  const { text, markSeen } = useNewText();
  const { notification } = page;
  return (
    <div className="banners" aria-live="polite">
      {notification && (
        <button
          key={notification.message_uuid}
          type="button"
          className="banner"
          onClick={phone.openNotification}
          onAnimationEnd={phone.dismissNotification}
        >
          <small>{expo.name}</small>
          {notification.title}
        </button>
      )}
      {text && (
        <p key={text.sentAt} className="banner" onAnimationEnd={markSeen}>
          <small>{text.by === 'call' ? 'Phone call' : 'Text message'}</small>
          {text.text}
        </p>
      )}
    </div>
  );
}
