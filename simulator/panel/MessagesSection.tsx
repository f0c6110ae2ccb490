/*
 * Creates messages on the demo server and plays the taps on their notifications. A new message is
 * first posted to the server, then announced to the phone, and its uuid finally fills the Message
 * field, which the tap buttons below read. Further controls deliver pending messages, add a vote
 * on the server and edit the push token that the phone answers with.
 */
import { type FormEvent, useState } from 'react';
import { expo } from '@/app.json';
import { churches, lighthouseTalks } from '@/simulator/churches';
import { usePhone } from '@/simulator/usePhone';
import { Button, Field, Section } from './controls';

function NewMessageForm({ onSent }: { onSent(uuid: string): void }) {
  const { phone } = usePhone();
  const [title, setTitle] = useState('Fog on Sunday');
  const [hasFailed, setHasFailed] = useState(false);
  // The order matters: the uuid exists only once the server has replied, and the phone needs it
  // for the notification. The field of the parent changes last, when the phone has been told.
  async function send(event: FormEvent) {
    event.preventDefault();
    const request = { method: 'POST', body: JSON.stringify({ title }) };
    const reply = await fetch('/demo/messages', request).catch(() => undefined);
    // Set on each reply, so a success also takes away the alert of an earlier failure. A request
    // that never reached the server counts as failed too, since reply is then undefined.
    setHasFailed(!reply?.ok);
    if (!reply?.ok) return;
    const { uuid } = await reply.json();
    await phone.notify({ church: churches[0]!.id, message_uuid: uuid, title });
    onSent(uuid);
  }
  return (
    <>
      <form onSubmit={send} className="inline">
        <Field label="Title of a new one" value={title} onChange={setTitle} />
        <Button isDisabled={!title.trim()}>Send</Button>
      </form>
      {hasFailed && (
        <p role="alert" className="hint">
          The server didn't take the message.
        </p>
      )}
    </>
  );
}

export function MessagesSection() {
  const { phone, state } = usePhone();
  const [message, setMessage] = useState('message-1');
  const [link, setLink] = useState(`${expo.scheme}://content/container/${lighthouseTalks}`);
  const [pending, setPending] = useState('message-2, message-3');

  // Sent along with both pushes, so that they say whether the app was out of the foreground at the
  // tap.
  const background = !state.isInForeground;
  const message_uuid = message.trim();
  // Empty parts vanish, since flatMap flattens the [] away: "message-2, , message-3" gives two
  // uuids, and a blank field gives none, which disables Deliver.
  const uuids = pending.split(',').flatMap(uuid => uuid.trim() || []);
  const deliver = (event: FormEvent) => {
    event.preventDefault();
    phone.pending(uuids);
  };
  return (
    <Section
      title="Notifications"
      hint="A new one appears on a phone that uses Lighthouse and allows notifications. At a tap below, the app asks first if it is open."
    >
      <NewMessageForm onSent={setMessage} />
      <Field label="Message" value={message} onChange={setMessage} />
      <Field label="Link in it" value={link} onChange={setLink} />
      <div className="buttons">
        <Button isDisabled={!message_uuid} onPress={() => phone.push({ message_uuid, background })}>
          Tap without link
        </Button>
        <Button
          isDisabled={!message_uuid || !link.trim()}
          onPress={() => phone.push({ message_uuid, background, deep_link: link.trim() })}
        >
          Tap with link
        </Button>
        <Button
          isDisabled={!message_uuid}
          onPress={() => phone.startBy({ launchNotification: message_uuid })}
        >
          Close the app and tap
        </Button>
        <Button onPress={() => void fetch('/demo/votes', { method: 'POST' })}>Somebody votes</Button>
      </div>
      <form onSubmit={deliver} className="inline">
        <Field label="Arrived while the app was closed" value={pending} onChange={setPending} />
        <Button isDisabled={!uuids.length}>Deliver</Button>
      </form>
      <Field
        label="Token for pushes"
        value={state.pushToken}
        placeholder="none yet"
        onChange={pushToken => phone.answer({ pushToken })}
      />
    </Section>
  );
}
