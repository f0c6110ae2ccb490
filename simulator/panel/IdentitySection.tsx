// Panel section with the user's identity at the identity service, and the codes and emails sent to them.
import { churches } from '@/simulator/churches';
import { useRecorded } from '@/simulator/useRecorded';
import { useSwitches } from '@/simulator/useSwitches';
import { Button, Pick, Section } from './controls';

const tokenLives = [
  ['600', 'Ten minutes'],
  ['60', 'One minute'],
  ['10', 'Ten seconds'],
] as const;

const nameOfChurch = (id: string) => churches.find(church => church.id === id)?.name ?? 'No church yet';

const countRefreshes = (count: number) => `${count} ${count === 1 ? 'refresh' : 'refreshes'}`;

export function IdentitySection() {
  const { recorded: identities = [] } = useRecorded('identities', 5);
  const { recorded: texts = [] } = useRecorded('texts', 5);
  const { recorded: emails = [] } = useRecorded('emails', 5);
  const { switches, change } = useSwitches();
  return (
    <Section
      title="Identity"
      hint="202 555 0101 is Hannah Marsh and 202 555 0111 Miriam Corkum, two members. 202 555 0102 is Tobias Lund, who has new terms to accept. Other numbers are new."
    >
      <ul className="facts" aria-label="Identities">
        {identities.map(({ key, name, church, refreshes }) => (
          <li key={key}>
            {name ?? 'Anonymous'}
            <span>
              {nameOfChurch(church)}, {countRefreshes(refreshes)}
            </span>
          </li>
        ))}
      </ul>
      <h4>Text messages</h4>
      {texts.length === 0 && <p className="hint">None yet.</p>}
      <ol className="reports" aria-label="Text messages">
        {texts.map(({ to, text, by, sentAt }) => (
          <li key={sentAt}>
            {text}
            <small>
              {by === 'call' ? 'Read out to' : 'To'} {to}, {new Date(sentAt).toLocaleTimeString()}
            </small>
          </li>
        ))}
      </ol>
      <h4>E-mails</h4>
      {emails.length === 0 && <p className="hint">None yet.</p>}
      <ol className="reports" aria-label="E-mails">
        {emails.map(({ to, subject, text, link, sentAt }) => (
          <li key={link ?? sentAt}>
            {link ? (
              <a href={link} target="_blank" rel="noopener">
                {subject}
              </a>
            ) : (
              `${subject}: ${text}`
            )}
            <small>
              To {to}, {new Date(sentAt).toLocaleTimeString()}
            </small>
          </li>
        ))}
      </ol>
      {switches && (
        <>
          <Pick
            label="New tokens last"
            value={String(switches.tokenLife)}
            options={tokenLives}
            onChange={seconds => change({ tokenLife: Number(seconds) })}
          />
          <div className="buttons">
            <Button onPress={() => change({ identity: 'spendRefreshTokens' })}>Spend refresh tokens</Button>
            <Button onPress={() => change({ identity: 'forgetSessions' })}>Forget sign-ins</Button>
          </div>
        </>
      )}
    </Section>
  );
}
