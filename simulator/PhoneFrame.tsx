// The simulated phone's frame. In a narrow window the frame is hidden and the app fills the page.
import { type CSSProperties, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { getScreenOrientation } from '@/platform/simulated/state';
import { Banners } from './Banners';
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
              isLandscape={isLandscape}
            />
          )}
          {page.picker && !isLeft && <DevicePicker kind={page.picker} />}
          {isLeft ? <HomeScreen /> : question && <PermissionQuestion key={question} name={question} />}
          {page.app !== 'elsewhere' && <Banners />}
        </div>
      </div>
    </main>
  );
}

/** Lets a window be dragged to its new size first. */
const settleTime = 300;

/** A phone's screen keeps its width, which the app relies on. Where the window has no room for that, the app restarts. */
function useStartWidth(isLandscape: boolean) {
  const { phone, state } = usePhone();
  const app = useRef<HTMLIFrameElement>(null);
  const [width, setWidth] = useState<number>();
  const isWatching = !isLandscape && state.isInForeground;
  useLayoutEffect(() => {
    if (!isWatching) return;
    const screen = app.current!.parentElement!;
    const startWidth = width ?? screen.clientWidth;
    setWidth(startWidth);
    let timer: ReturnType<typeof setTimeout> | undefined;
    const observer = new ResizeObserver(() => {
      clearTimeout(timer);
      if (screen.clientWidth < startWidth) timer = setTimeout(phone.restart, settleTime);
    });
    observer.observe(screen);
    return () => {
      clearTimeout(timer);
      observer.disconnect();
    };
  }, [isWatching, width, phone]);
  return { app, width: isLandscape ? undefined : width };
}

interface AppWindowProps {
  hasDeveloperTools: boolean;
  isInert: boolean;
  isLandscape: boolean;
}

/** The server makes the developers' build when it is first asked for it. */
function AppWindow({ hasDeveloperTools, isInert, isLandscape }: AppWindowProps) {
  const [isLoaded, setIsLoaded] = useState(false);
  const { app, width } = useStartWidth(isLandscape);
  return (
    <>
      <iframe
        ref={app}
        style={{ width }}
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
