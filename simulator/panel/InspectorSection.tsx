// Panel section with the actions and the state of a CAT build, and a field for commands.
import { type FormEvent, type ReactNode, useState } from 'react';
import type { InspectorState } from '@/server/inspector';
import { usePhone } from '@/simulator/usePhone';
import { usePolled } from '@/simulator/useRecorded';
import { Button, Field, Section } from './controls';

type Entry = InspectorState['entries'][number];

export function InspectorSection() {
  const { state } = usePhone();
  return (
    <Section title="Inspector" hint="The newest first. In the tester menu, enable the inspector and restart.">
      {state.build === '.env.cat' ? <Log /> : <p className="hint">Only a CAT build connects to it.</p>}
    </Section>
  );
}

function Log() {
  const { answer, show } = usePolled<Pick<InspectorState, 'entries' | 'appState'>>('/inspector/entries');
  if (!answer) return <p className="hint">The server is silent.</p>;
  const { entries, appState } = answer;
  const clear = () =>
    void fetch('/inspector/entries', { method: 'DELETE' }).then(() => show({ entries: [], appState }));
  return (
    <>
      <CommandForm />
      <ol className="reports" aria-label="Entries">
        {entries.map(entry => (
          <li key={entry.id}>
            <EntryDetails {...entry} />
          </li>
        ))}
      </ol>
      <h4>Current state</h4>
      {!appState && <p className="hint">None yet.</p>}
      <ul className="reports" aria-label="Current state">
        {Object.entries(appState ?? {}).map(([slice, value]) => (
          <li key={slice}>
            <Opened title={slice}>{() => toText(value)}</Opened>
          </li>
        ))}
      </ul>
      {entries.length > 0 && (
        <div className="buttons">
          <Button onPress={clear}>Clear entries</Button>
        </div>
      )}
    </>
  );
}

function CommandForm() {
  const [command, setCommand] = useState('help');
  const send = (event: FormEvent) => {
    event.preventDefault();
    void fetch('/inspector/commands', { method: 'POST', body: JSON.stringify({ command: command.trim() }) });
  };
  return (
    <form className="inline" onSubmit={send}>
      <Field label="Command" value={command} onChange={setCommand} />
      <Button>Send</Button>
    </form>
  );
}

const EntryDetails = ({ name, preview, value, isImportant, image }: Entry) => (
  <Opened
    title={
      <>
        {isImportant ? <mark>{name}</mark> : <strong>{name}</strong>}
        <small className="preview">{preview}</small>
      </>
    }
  >
    {() => (
      <>
        {image && <img src={image} alt="" />}
        {toText(value)}
      </>
    )}
  </Opened>
);

const toText = (value: unknown) =>
  typeof value === 'string' ? value : JSON.stringify(value, null, 2) || 'Nothing';

/** Renders what is in it only while it is open, since a state can be large. */
function Opened({ title, children }: { title: ReactNode; children(): ReactNode }) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <details onToggle={event => setIsOpen(event.currentTarget.open)}>
      <summary>{title}</summary>
      {isOpen && <pre>{children()}</pre>}
    </details>
  );
}
