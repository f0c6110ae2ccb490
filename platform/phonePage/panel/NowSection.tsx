import { useState } from 'react';
import { usePhone } from '../usePhone';
import { Section, Switch } from './controls';

export function NowSection() {
  const { phone, state } = usePhone();
  return (
    <Section title="Right now">
      <Switch label="Network" isOn={state.isOnline} onChange={phone.network} />
      <Switch
        label="App in the foreground"
        isOn={state.isInForeground}
        onChange={isOn => (isOn ? phone.foreground() : phone.background())}
      />
      <Switch label="Cast to a television" isOn={state.isCasting} onChange={phone.cast} />
      <div className="buttons">
        <button type="button" onClick={() => phone.restart()}>
          Restart app
        </button>
        <EraseButton />
      </div>
    </Section>
  );
}

/** Asks once more, since nothing brings the data back. */
function EraseButton() {
  const { phone } = usePhone();
  const [isAsking, setIsAsking] = useState(false);
  if (!isAsking) {
    return (
      <button type="button" onClick={() => setIsAsking(true)}>
        Erase app data …
      </button>
    );
  }
  const erase = () => {
    setIsAsking(false);
    phone.erase();
  };
  return (
    <>
      <button type="button" className="grave" onClick={erase}>
        Erase everything
      </button>
      {/* biome-ignore lint/a11y/noAutofocus: it takes the place of the button that was just pressed */}
      <button type="button" autoFocus onClick={() => setIsAsking(false)}>
        Keep it
      </button>
    </>
  );
}
