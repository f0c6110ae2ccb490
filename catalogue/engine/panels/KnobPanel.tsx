// Panel with the current story's knobs, each rendered as the control for its type.
import { memo } from 'react';
import { StyleSheet, Switch, Text, View } from 'react-native';
import type { Knob, Session } from '@/catalogue/engine/session';
import { useSession } from '@/catalogue/engine/useSession';
import { Choices } from './Choices';
import { ColorField } from './ColorField';
import { Field } from './Field';
import { useLook } from './look';
import { Slider } from './Slider';

interface Props {
  session: Session;
  /** Keys of knobs that are set by other means. */
  hidden?: readonly string[];
}

export function KnobPanel({ session, hidden = [] }: Props) {
  // Hidden knobs are left out of the panel only; they stay in the session, and their turned values
  // still count.
  const knobs = useSession(session, 'knobs').filter(({ key }) => !hidden.includes(key));
  // Holds just what was turned, by key. A knob without an entry shows its initial value.
  const turned = useSession(session, 'turned');
  return (
    <View role="region" aria-label="Knobs" style={styles.panel}>
      {knobs.map(knob => (
        <LabeledControl
          key={knob.key}
          session={session}
          knob={knob}
          value={turned[knob.key] ?? knob.initial}
        />
      ))}
    </View>
  );
}

interface LabeledControlProps {
  session: Session;
  knob: Knob;
  value: string;
}

/** Memoized, since those of the theme stay from story to story. */
const LabeledControl = memo(({ session, knob, value }: LabeledControlProps) => {
  // A turn goes to the session under the knob's key, not its label, since a story and a decorator
  // may use the same label.
  const look = useLook();
  return (
    <View style={knob.kind === 'boolean' && styles.inline}>
      {/* The control carries the name; read twice it would only be in the way. */}
      <Text aria-hidden style={[styles.label, { color: look.quiet }]}>
        {knob.label}
      </Text>
      <Control knob={knob} value={value} onTurn={it => session.turn(knob.key, it)} />
    </View>
  );
});

/**
 * Values are strings for every kind of knob, so each control converts on the way in and out.
 */
interface ControlProps {
  knob: Knob;
  value: string;
  onTurn(value: string): void;
}

/**
 * Picks the control by the knob's kind. It holds no value itself: `onTurn` writes to the session,
 * and the new value comes back down through the panel.
 */
function Control({ knob, value, onTurn }: ControlProps) {
  const look = useLook();
  const { label, kind, choices = [], range } = knob;
  switch (kind) {
    case 'boolean':
      return (
        <View style={styles.switch}>
          <Switch
            aria-label={label}
            value={value === 'true'}
            onValueChange={isOn => onTurn(String(isOn))}
            trackColor={{ true: look.accent, false: look.edge }}
          />
        </View>
      );
    case 'color':
      return <ColorField label={label} value={value} onChange={onTurn} />;
    case 'number':
      // A slider works with numbers, so the value is converted both ways. The field passes on the
      // raw text, so that unfinished input such as "-" can stand in it; until the text is a finite
      // number, the story goes on with the value it declared.
      return range ? (
        <Slider label={label} value={Number(value)} range={range} onChange={it => onTurn(String(it))} />
      ) : (
        <Field label={label} value={value} inputMode="decimal" onChange={onTurn} />
      );
    case 'text':
      return <Field label={label} value={value} onChange={onTurn} />;
    // Left are "select" and "radios", which differ only in that a select folds up after a choice.
    default:
      return (
        <Choices
          label={label}
          choices={choices}
          value={value}
          onChoose={onTurn}
          isFolded={kind === 'select'}
        />
      );
  }
}

const styles = StyleSheet.create({
  panel: { padding: 12, gap: 14 },
  inline: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { fontSize: 14, lineHeight: 20, marginBottom: 4 },
  switch: { minHeight: 44, minWidth: 44, alignItems: 'flex-end', justifyContent: 'center' },
});
