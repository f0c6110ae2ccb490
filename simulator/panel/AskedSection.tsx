import { usePhone } from '@/simulator/usePhone';
import { Button, Section } from './controls';

const shownAtMost = 30;

export function AskedSection() {
  const { phone, state, asked } = usePhone();
  const { badge, icon, isKeptAwake, userDefaults, pending, bundle } = state.left;
  const facts = [
    ['Badge', String(badge)],
    ['Icon', icon ?? 'the usual one'],
    ['Screen', isKeptAwake ? 'stays on' : 'goes dark by itself'],
    ['Pending messages', pending.join(', ') || 'none'],
    ['Next bundle', bundle ?? 'the built-in one'],
    ...Object.entries(userDefaults),
  ];
  return (
    <Section title="What the app did to its phone">
      <dl className="facts">
        {facts.map(([name, value]) => (
          <div key={name}>
            <dt>{name}</dt>
            <dd>{value}</dd>
          </div>
        ))}
      </dl>
      <h4>Asked for, the newest first</h4>
      {asked.length === 0 && <p className="hint">Nothing yet.</p>}
      <ol className="asked">
        {asked
          .map(({ service, call, args }, position) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a call is told apart by its place alone
            <li key={position}>
              {service}.{call}({args.map(arg => JSON.stringify(arg)).join(', ')})
            </li>
          ))
          .slice(-shownAtMost)
          .reverse()}
      </ol>
      {asked.length > 0 && (
        <div className="buttons">
          <Button onPress={phone.forgetAsked}>Clear list</Button>
        </div>
      )}
    </Section>
  );
}
