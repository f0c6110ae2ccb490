// The simulated phone's frame. In a narrow window the frame is hidden and the app fills the page.
import { type CSSProperties, useEffect, useLayoutEffect, useState } from 'react';
import { getScreenOrientation } from '@/platform/simulated/state';
import { DevicePicker } from './DevicePicker';
import { HomeScreen } from './HomeScreen';
import { hasDeveloperTools } from './hasDeveloperTools';
import { PermissionQuestion } from './PermissionQuestion';
import { StatusBar } from './StatusBar';
import { usePhone } from './usePhone';

/** Height of the case, and what stays free above and below it. */
const caseHeight = 912;
const margin = 14;
/** Width of the case when it lies on its side, and what the panel needs beside it. */
const turnedCaseWidth = 868;
const panelWidth = 412;

const readWindowSize = () => ({ width: window.innerWidth, height: window.innerHeight });

/** A small window gets a smaller phone, so that nobody has to scroll to reach its edges. */
function useScale(isLandscape: boolean) {
  const [{ width, height }, setSize] = useState(readWindowSize);
  useEffect(() => {
    const measure = () => setSize(readWindowSize());
    window.addEventListener('resize', measure);
    return () => window.removeEventListener('resize', measure);
  }, []);
  const fitting = isLandscape ? (width - panelWidth) / turnedCaseWidth : (height - 2 * margin) / caseHeight;
  return Math.min(1, Math.max(0.6, fitting));
}

export function PhoneFrame() {
  const { phone, state, page } = usePhone();
  const isThere = page.app === 'running' || page.app === 'ending';
  const isLandscape = isThere && getScreenOrientation(state) === 'LANDSCAPE';
  const scale = useScale(isLandscape);
  // Turning reflows the panel, which would push the switch that turns the phone back out of sight.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs whenever the phone has turned
  useLayoutEffect(() => {
    document.querySelector('.panel :focus')?.scrollIntoView({ block: 'center' });
  }, [isLandscape]);
  const isLeft = page.app === 'running' && !state.isInForeground;
  const question = page.wanted.find(name => !(name in state.permissions));
  return (
    <main
      className={isLandscape ? 'stage landscape' : 'stage'}
      style={{ '--scale': scale } as CSSProperties}
      aria-label="Phone"
    >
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
            <AppWindow
              key={page.run}
              hasDeveloperTools={hasDeveloperTools(state)}
              isInert={isLeft || question !== undefined || page.picker !== undefined}
            />
          )}
          {page.picker && !isLeft && <DevicePicker kind={page.picker} />}
          {isLeft ? <HomeScreen /> : question && <PermissionQuestion key={question} name={question} />}
        </div>
      </div>
    </main>
  );
}

/** The server makes the developers' build when it is first asked for it. */
function AppWindow({ hasDeveloperTools, isInert }: { hasDeveloperTools: boolean; isInert: boolean }) {
  const [isLoaded, setIsLoaded] = useState(false);
  return (
    <>
      <iframe
        src={hasDeveloperTools ? '/app/development' : '/app'}
        title="App"
        inert={isInert}
        onLoad={() => setIsLoaded(true)}
      />
      {hasDeveloperTools && !isLoaded && (
        <p className="notice building" role="status">
          Building the app for developers. The first time takes a minute.
        </p>
      )}
    </>
  );
}
