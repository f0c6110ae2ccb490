/*
 * Lists what the app has opened outside itself, taken from the recorded calls to the links
 * service.
 */
import { usePhone } from '@/simulator/usePhone';
import { Section } from './controls';

const settingsPages: Record<string, string> = {
  openAppSettings: "The app's page in the system settings",
  openDisplaySettings: 'The display settings',
};

export function OpenedSection() {
  // A settings call has a fixed text in settingsPages, while "open" shows its first argument.
  // Positions become keys before the list is reversed, so older entries keep theirs when another
  // call is appended.
  const addresses = usePhone()
    .asked.filter(({ service, call }) => service === 'links' && (call === 'open' || call in settingsPages))
    .map(({ call, args }) => settingsPages[call] ?? String(args[0]));
  return (
    <Section title="Opened outside" hint={addresses.length > 0 ? 'The newest first.' : 'Nothing yet.'}>
      <ol className="asked">
        {addresses
          .map((address, position) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the same address may be opened again
            <li key={position}>{address}</li>
          ))
          .reverse()}
      </ol>
    </Section>
  );
}
