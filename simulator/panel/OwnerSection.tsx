/*
 * Sets the phone's appearance and text size, the two preferences that belong to its owner rather
 * than to the app.
 */
import { usePhone } from '@/simulator/usePhone';
import { Choice, Section } from './controls';

const textSizes = [
  [0.85, 'Small'],
  [1, 'Usual'],
  [1.3, 'Large'],
  [2, 'Huge'],
] as const;

export function OwnerSection() {
  const { phone, state } = usePhone();
  // Stands in while state.scheme is unset, so that the choice shows what the computer prefers.
  const asComputer = window.matchMedia('(prefers-color-scheme: dark)').matches ? 'dark' : 'light';
  return (
    <Section title="As its owner likes it">
      <Choice
        label="Appearance"
        value={state.scheme ?? asComputer}
        options={[
          ['light', 'Light'],
          ['dark', 'Dark'],
        ]}
        onChange={phone.scheme}
      />
      <Choice label="Text size" value={state.textSize} options={textSizes} onChange={phone.textSize} />
    </Section>
  );
}
