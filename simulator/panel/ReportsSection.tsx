/*
 * Shows what the recorder has got from the app: failures, calls that no service knows, and
 * analytics events. Each of the three lists comes from useRecorded, can be undefined while there
 * is no record, and is cleared together with the others. List handles the empty cases, while
 * Failure and Event lay out single entries.
 */
import type { AnalyticsEvent } from '@/platform/analytics/types';
import type { CrashReport } from '@/platform/crash/types';
import { useRecorded } from '@/simulator/useRecorded';
import { Button, Section } from './controls';

/** What every event says. */
const alwaysThere = [
  'DeviceUUID',
  'UserUUID',
  'DBVersion',
  'ShellVersion',
  'BundleVersion',
  'ShellCapabilityVersion',
  'ApplicationUUID',
  'IdentityKey',
  'CampusUUID',
];

export function ReportsSection() {
  const crashes = useRecorded('crashes', 10);
  const events = useRecorded('events', 30);
  const wrongCalls = useRecorded('wrongCalls', 10);
  const lists = [crashes, events, wrongCalls];
  const clear = () => {
    for (const list of lists) list.clear();
  };
  // A list that is still undefined counts as empty, so the clear button shows only once at least
  // one list has an entry.
  const isEmpty = !lists.some(({ recorded }) => recorded?.length);
  return (
    <Section title="What the app reports" hint="The newest first, as the services get it.">
      <h4>Failures</h4>
      <List of={crashes.recorded} label="Failures">
        {report => <Failure key={report.OccurredOn} {...report} />}
      </List>
      {Boolean(wrongCalls.recorded?.length) && (
        <>
          <h4>Calls that no service knows</h4>
          <List of={wrongCalls.recorded} label="Calls that no service knows">
            {({ call, message }, index) => (
              <li key={index}>
                <strong>{call}</strong>
                <small>{message}</small>
              </li>
            )}
          </List>
        </>
      )}
      <h4>Events</h4>
      <List of={events.recorded} label="Events">
        {(event, index) => <Event key={index} {...event} />}
      </List>
      {!isEmpty && (
        <div className="buttons">
          <Button onPress={clear}>Clear lists</Button>
        </div>
      )}
    </Section>
  );
}

/**
 * The entries are optional on purpose: undefined means that the recorder gave nothing, while an
 * empty array means that it has nothing to tell. List words its hint accordingly.
 */
interface ListProps<Entry> {
  of?: Entry[];
  label: string;
  children(entry: Entry, index: number): React.ReactNode;
}

/**
 * The children function goes straight to map, so it gets the entry and its index and must set the
 * key itself.
 */
function List<Entry>({ of: entries, label, children }: ListProps<Entry>) {
  if (!entries?.length) return <p className="hint">{entries ? 'None yet.' : 'The recorder is silent.'}</p>;
  return (
    <ol className="reports" aria-label={label}>
      {entries.map(children)}
    </ol>
  );
}

function Event({ event, attributes = {}, metrics = {} }: AnalyticsEvent) {
  // Path falls back to Name: attributes with only Name "Home" show "Home" beside the event. If
  // both are there, Path is shown and Name appears nowhere, since it is taken out of the others.
  const { Name, Path = Name, ...others } = attributes;
  // Attributes and metrics become one list of facts, in which a metric replaces an attribute of
  // the same name. What every event says is left out, so that the telling facts stand out.
  const facts = Object.entries({ ...others, ...metrics }).filter(([name]) => !alwaysThere.includes(name));
  return (
    <li>
      <strong>{event}</strong> {Path}
      <small>{facts.map(([name, value]) => `${name} ${value}`).join(', ')}</small>
    </li>
  );
}

/**
 * Folded to one line with class, message, time and tags; opening it shows the stack, the
 * breadcrumbs one per line, or "Nothing" without any, and the custom data as indented JSON.
 */
function Failure({ OccurredOn, Details: { Error: error, Tags, CustomData, Breadcrumbs } }: CrashReport) {
  return (
    <li>
      <details>
        <summary>
          <strong>{error.ClassName}</strong> {error.Message}
          <small>{[new Date(OccurredOn).toLocaleTimeString(), ...Tags].join(', ')}</small>
        </summary>
        <pre>{error.FullStack}</pre>
        <h5>Before it</h5>
        <pre>{Breadcrumbs.map(({ message }) => message).join('\n') || 'Nothing'}</pre>
        <h5>Facts</h5>
        <pre>{JSON.stringify(CustomData, null, 2)}</pre>
      </details>
    </li>
  );
}
