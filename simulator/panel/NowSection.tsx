/*
 * Switches and buttons for what happens to the phone at this moment: network, rotation,
 * foreground, back key, restart and erasing. They call the phone directly and show the state that
 * it reports back. Only the question before erasing is kept here.
 */
import { useState } from 'react';
import { usePhone } from '@/simulator/usePhone';
import { Button, Section, Switch } from './controls';

/**
 * The foreground switch reads as off only for a running app in the background; while the app isn't
 * running, it shows on.
 */
export function NowSection() {
  const { phone, state, page } = usePhone();
  return (
    <Section title="Right now">
      <Switch label="Network" isOn={state.isOnline} onChange={phone.network} />
      <Switch label="Turn the phone" isOn={state.isTurned} onChange={phone.turn} />
      <p className="hint">Only videos turn with it; all other screens stay upright.</p>
      <Switch
        label="App in the foreground"
        isOn={state.isInForeground || page.app !== 'running'}
        onChange={isOn => (isOn ? phone.foreground() : phone.background())}
      />
      <div className="buttons">
        <Button onPress={phone.back}>Back key</Button>
        <Button onPress={() => phone.restart()}>Restart app</Button>
        <EraseButton />
      </div>
    </Section>
  );
}

/** Asks once more, since nothing brings the data back. */
function EraseButton() {
  const { phone } = usePhone();
  const [isAsking, setIsAsking] = useState(false);
  if (!isAsking) return <Button onPress={() => setIsAsking(true)}>Erase app data</Button>;
  const erase = () => {
    // Goes back to the single button first, so the question is closed whatever the erasing does.
    setIsAsking(false);
    phone.erase();
  };
  return (
    <>
      <Button isGrave onPress={erase}>
        Erase everything
      </Button>
      <Button hasFocus onPress={() => setIsAsking(false)}>
        Keep it
      </Button>
    </>
  );
}
