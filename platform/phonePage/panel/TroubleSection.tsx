// What goes wrong on purpose, to see how the app bears it.
import { usePhone } from '../usePhone';
import { Section, Switch } from './controls';

export function TroubleSection() {
  const { phone, state } = usePhone();
  const others = state.refused.filter(service => service !== 'device');
  return (
    <Section title="Trouble">
      <Switch
        label="Device information fails"
        isOn={state.refused.includes('device')}
        onChange={isFailing => phone.answer({ refused: isFailing ? [...others, 'device'] : others })}
      />
    </Section>
  );
}
