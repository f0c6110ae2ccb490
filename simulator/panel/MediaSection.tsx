// Panel section with the lock-screen media controls.
import { type FormEvent, useState } from 'react';
import type { MediaEvent } from '@/platform/mediaControls/types';
import { usePhone } from '@/simulator/usePhone';
import { Button, Field, Section } from './controls';

const controls: [event: MediaEvent, label: string][] = [
  ['play', 'Play'],
  ['pause', 'Pause'],
  ['skipBackward', 'Skip back'],
  ['skipForward', 'Skip forward'],
  ['previousTrack', 'Previous track'],
  ['nextTrack', 'Next track'],
  ['closeNotification', 'Close'],
];

export function MediaSection() {
  const { phone } = usePhone();
  const [seconds, setSeconds] = useState('60');
  const seek = (event: FormEvent) => {
    event.preventDefault();
    phone.media('seek', Number(seconds));
  };
  return (
    <Section title="Lock screen">
      <div className="buttons">
        {controls.map(([event, label]) => (
          <Button key={event} onPress={() => phone.media(event)}>
            {label}
          </Button>
        ))}
      </div>
      <form onSubmit={seek} className="inline">
        <Field label="Position in seconds" value={seconds} onChange={setSeconds} />
        <Button isDisabled={!(Number(seconds) >= 0)}>Go there</Button>
      </form>
    </Section>
  );
}
