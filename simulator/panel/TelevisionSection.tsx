// Panel section with the cast receiver: what it shows, and its session with the phone.
import { formatSeconds } from '@/lib/formatSeconds';
import { type TelevisionScreen, televisionName } from '@/simulator/television';
import { usePhone } from '@/simulator/usePhone';
import { Button, Section } from './controls';

/**
 * Has a label for each player state that Media looks up here.
 */
const stateLabels = { idle: 'Stopped', loading: 'Loading', playing: 'Playing', paused: 'Paused' };

/**
 * The screen has three cases: media if the television shows any, otherwise "Ready to cast" during
 * a session and "Not connected" without one. The button toggles the session by asking for the
 * opposite of isCasting.
 */
export function TelevisionSection() {
  const { phone, state, page } = usePhone();
  return (
    <Section title="Television" hint={`The cast button in the audio player finds it as “${televisionName}”.`}>
      <div className="television">
        {page.television ? (
          <Media {...page.television} />
        ) : (
          <small>{state.isCasting ? 'Ready to cast' : 'Not connected'}</small>
        )}
      </div>
      <div className="buttons">
        <Button onPress={() => phone.cast(!state.isCasting)}>
          {state.isCasting ? 'Disconnect' : 'Connect'}
        </Button>
      </div>
    </Section>
  );
}

/**
 * A missing duration counts as 0 seconds. The speed shows only if it isn't the normal one: a rate
 * of 1.5 adds "1.5x", a rate of 1 adds nothing.
 */
const Media = ({ media, playerState, status }: TelevisionScreen) => (
  <>
    <img src={media.imageUrl} alt="" />
    <div>
      <strong>{media.title}</strong>
      <small>{media.subtitle}</small>
      <small>
        {stateLabels[playerState]} · {formatSeconds(status.streamPosition)} /{' '}
        {formatSeconds(status.streamDuration ?? 0)}
        {status.playbackRate !== 1 && ` · ${status.playbackRate}x`}
      </small>
    </div>
  </>
);
