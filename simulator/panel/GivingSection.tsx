// Panel section for bookmarks and giving: failures, a new gift, and the operations that the server has received.
import { useState } from 'react';
import type { Switches } from '@/server/world';
import { useRecorded } from '@/simulator/useRecorded';
import { useSwitches } from '@/simulator/useSwitches';
import { Button, Pick, Section } from './controls';

type Answers = NonNullable<Switches['graphql']> | 'normal';

const answers: [Answers, string][] = [
  ['normal', 'Normal'],
  ['failCalls', 'Calls fail'],
  ['refuseWrites', 'Writes are refused'],
  ['failStatements', 'Statements fail'],
];

export function GivingSection() {
  const { recorded: operations = [] } = useRecorded('operations', 10);
  const { switches, change } = useSwitches();
  return (
    <Section title="Bookmarks and giving">
      {switches && (
        <Pick
          label="The service answers"
          value={switches.graphql ?? 'normal'}
          options={answers}
          onChange={answer => change({ graphql: answer === 'normal' ? null : answer })}
        />
      )}
      <GiftButton />
      <h4>Operations</h4>
      {operations.length === 0 && <p className="hint">None yet.</p>}
      <ol className="reports" aria-label="Operations">
        {operations.map(({ name, user, receivedAt }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: several may arrive in the same millisecond
          <li key={index}>
            {name}
            <small>
              {user ?? 'Anonymous'}, {new Date(receivedAt).toLocaleTimeString()}
            </small>
          </li>
        ))}
      </ol>
    </Section>
  );
}

function GiftButton() {
  const [problem, setProblem] = useState<string>();
  async function add() {
    const reply = await fetch('/demo/gifts', { method: 'POST' }).catch(() => undefined);
    setProblem(reply?.ok ? undefined : ((await reply?.json())?.message ?? "The server didn't take the gift"));
  }
  return (
    <>
      <div className="buttons">
        <Button onPress={add}>A gift arrives</Button>
      </div>
      {problem && (
        <p role="alert" className="hint">
          {problem}.
        </p>
      )}
    </>
  );
}
