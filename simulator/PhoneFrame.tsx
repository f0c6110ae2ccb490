// The simulated phone's frame. In a narrow window the frame is hidden and the app fills the page.
import { type CSSProperties, useEffect, useState } from 'react';
import { HomeScreen } from './HomeScreen';
import { PermissionQuestion } from './PermissionQuestion';
import { StatusBar } from './StatusBar';
import { usePhone } from './usePhone';

/** Height of the case, and what stays free above and below it. */
const caseHeight = 912;
const margin = 14;

/** A low window gets a smaller phone, so that nobody has to scroll to reach its lower edge. */
function useScale() {
  const fitting = () => Math.min(1, Math.max(0.6, (window.innerHeight - 2 * margin) / caseHeight));
  const [scale, setScale] = useState(fitting);
  useEffect(() => {
    const fit = () => setScale(fitting());
    window.addEventListener('resize', fit);
    return () => window.removeEventListener('resize', fit);
  });
  return scale;
}

export function PhoneFrame() {
  const { phone, state, page } = usePhone();
  const scale = useScale();
  const isThere = page.app === 'running' || page.app === 'ending';
  const isLeft = page.app === 'running' && !state.isInForeground;
  const question = page.wanted.find(name => !(name in state.permissions));
  return (
    <main className="stage" style={{ '--scale': scale } as CSSProperties} aria-label="Phone">
      <div className={`phone ${state.os} ${isLeft ? 'left' : ''}`} style={{ colorScheme: state.scheme }}>
        <StatusBar />
        <div className="screen">
          {page.app === 'elsewhere' && <p className="notice">The app is open in another tab.</p>}
          {page.app === 'closed' && (
            <div className="notice">
              <p>The app has closed.</p>
              <button type="button" className="button" onClick={phone.foreground}>
                Start again
              </button>
            </div>
          )}
          {isThere && (
            <iframe key={page.run} src="/app" title="App" inert={isLeft || question !== undefined} />
          )}
          {isLeft ? <HomeScreen /> : question && <PermissionQuestion key={question} name={question} />}
        </div>
      </div>
    </main>
  );
}
