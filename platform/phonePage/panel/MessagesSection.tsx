import { type FormEvent, useState } from 'react';
import { expo } from '../../../app.json';
import { usePhone } from '../usePhone';
import { Field, Section } from './controls';

export function MessagesSection() {
  const { phone, state } = usePhone();
  const [message, setMessage] = useState('message-1');
  const [link, setLink] = useState(`${expo.scheme}://content/item/1`);
  const [pending, setPending] = useState('message-2, message-3');

  const background = !state.isInForeground;
  const message_uuid = message.trim();
  const uuids = pending.split(',').flatMap(uuid => uuid.trim() || []);
  const deliver = (event: FormEvent) => {
    event.preventDefault();
    phone.pending(uuids);
  };
  return (
    <Section title="Notifications">
      <Field label="Message" value={message} onChange={setMessage} />
      <Field label="Link in it" value={link} onChange={setLink} />
      <div className="buttons">
        <button
          type="button"
          disabled={!message_uuid}
          onClick={() => phone.push({ message_uuid, background })}
        >
          Tap without link
        </button>
        <button
          type="button"
          disabled={!message_uuid || !link.trim()}
          onClick={() => phone.push({ message_uuid, background, deep_link: link.trim() })}
        >
          Tap with link
        </button>
      </div>
      <form onSubmit={deliver} className="inline">
        <Field label="Arrived while the app was closed" value={pending} onChange={setPending} />
        <button type="submit" disabled={!uuids.length}>
          Deliver
        </button>
      </form>
    </Section>
  );
}
