// Panel section with the lock screen: what plays, the controls that the app has enabled, and an incoming call.
import { type FormEvent, useEffect, useState } from 'react';
import { formatSeconds } from '@/lib/formatSeconds';
import { getElapsedTime } from '@/platform/mediaControls/getElapsedTime';
import type { LockScreen, MediaControl, MediaEvent } from '@/platform/mediaControls/types';
import { usePhone } from '@/simulator/usePhone';
import { Button, Field, Section } from './controls';

/**
 * Each name must be an event as well as a control, since the same string looks up
 * lockScreen.controls and is then sent through phone.media.
 */
const buttons: [control: MediaEvent & MediaControl, label: string][] = [
  ['play', 'Play'],
  ['pause', 'Pause'],
  ['skipBackward', 'Skip back'],
  ['skipForward', 'Skip forward'],
  ['previousTrack', 'Previous track'],
  ['nextTrack', 'Next track'],
];

const stateLabels = { playing: 'Playing', paused: 'Paused', buffering: 'Loading' };

export function MediaSection() {
  const { phone, state, page } = usePhone();
  const [seconds, setSeconds] = useState('60');
  // Whatever state.left holds counts only while the app runs. Otherwise this is undefined, which
  // shows the hint, disables the media buttons and blocks the seek form.
  const lockScreen = page.app === 'running' ? state.left.lockScreen : undefined;
  const seek = (event: FormEvent) => {
    event.preventDefault();
    // The form's button is enabled only if Number(seconds) >= 0, so letters, which give NaN, and
    // negative numbers don't get here by it. An emptied field counts as 0 and seeks to the start.
    phone.media('seek', Number(seconds));
  };
  return (
    <Section title="Lock screen">
      {lockScreen ? <NowPlaying lockScreen={lockScreen} /> : <p className="hint">Nothing is playing.</p>}
      <div className="buttons">
        {buttons.map(([control, label]) => {
          // Without a lock screen, or without an entry for this control, both values are
          // undefined: the button is disabled and its label stays plain. With an interval of 15,
          // the label becomes "Skip forward 15 s".
          const { isEnabled, interval } = lockScreen?.controls[control] ?? {};
          return (
            <Button key={control} isDisabled={!isEnabled} onPress={() => phone.media(control)}>
              {interval ? `${label} ${interval} s` : label}
            </Button>
          );
        })}
        <Button isDisabled={!lockScreen} onPress={() => phone.media('closeNotification')}>
          Close
        </Button>
        <Button isDisabled={page.app !== 'running'} onPress={phone.incomingCall}>
          Incoming call
        </Button>
      </div>
      <form onSubmit={seek} className="inline">
        <Field label="Position in seconds" value={seconds} onChange={setSeconds} />
        <Button isDisabled={!(lockScreen?.controls.seek?.isEnabled && Number(seconds) >= 0)}>Go there</Button>
      </form>
    </Section>
  );
}

function NowPlaying({ lockScreen }: { lockScreen: LockScreen }) {
  const { nowPlaying, playback } = lockScreen;
  // The clock that the elapsed time is computed from. Date.now is passed as a function, so React
  // calls it for the first render only.
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    // Only playback moves the position, so no timer runs while paused or buffering. The effect
    // depends on the state alone: a change of it clears the old timer before another one may
    // start.
    if (playback.state !== 'playing') return;
    const timer = setInterval(() => setNow(Date.now()), 500);
    return () => clearInterval(timer);
  }, [playback.state]);

  return (
    <figure className="lock-screen">
      {nowPlaying?.artwork && <img src={nowPlaying.artwork} alt="Artwork" />}
      <figcaption>
        <strong>{nowPlaying?.title}</strong>
        <span>{nowPlaying?.description}</span>
        <span>
          {stateLabels[playback.state]}, {formatSeconds(getElapsedTime(lockScreen, now))}
          {nowPlaying?.duration ? ` of ${formatSeconds(nowPlaying.duration)}` : ''}
        </span>
      </figcaption>
    </figure>
  );
}
