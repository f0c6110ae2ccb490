// The simulated phone's status bar: time, signal and battery.
import { type CSSProperties, useEffect, useState } from 'react';
import { usePhone } from './usePhone';

const timeNow = () =>
  new Date().toLocaleTimeString([], { hour: 'numeric', minute: '2-digit' }).replace(/\s?[AP]M/i, '');

function useTime() {
  const [time, setTime] = useState(timeNow);
  useEffect(() => {
    const clock = setInterval(() => setTime(timeNow()), 1000);
    return () => clearInterval(clock);
  }, []);
  return time;
}

/** An app that is on the screen chooses how it looks. */
function useLook(): { className: string; style?: CSSProperties } {
  const { state, page } = usePhone();
  if (page.app !== 'running' || !state.isInForeground) return { className: 'status' };
  if (!state.left.statusBar) return { className: 'status launch' };
  const { color, style, hidden } = state.left.statusBar;
  // What the app renders in its place can't be shown: the frame goes on with the launch screen.
  if (hidden) return { className: 'status launch hidden' };
  return {
    className: 'status',
    style: {
      ...(color && { backgroundColor: color }),
      ...(style && { colorScheme: style === 'light' ? 'dark' : 'light' }),
    },
  };
}

export function StatusBar() {
  const { state } = usePhone();
  const time = useTime();
  return (
    <div {...useLook()}>
      <span>{time}</span>
      <span className="camera" />
      <span className="signs">
        <svg viewBox="0 0 18 14" role="img" aria-label={state.isOnline ? 'Online' : 'Offline'}>
          <path
            d="M1 5a12 12 0 0 1 16 0M3.8 8a8 8 0 0 1 10.4 0M6.6 11a4 4 0 0 1 4.8 0"
            opacity={state.isOnline ? 1 : 0.35}
          />
          {!state.isOnline && <path d="M3 1l12 12" />}
        </svg>
        <svg viewBox="0 0 26 14" aria-hidden="true">
          <rect x="1" y="2" width="20" height="10" rx="3" />
          <rect className="charge" x="3.5" y="4.5" width="12" height="5" rx="1.2" />
          <path d="M23.5 5.5v3" />
        </svg>
      </span>
    </div>
  );
}
