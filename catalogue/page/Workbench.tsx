/*
 * Lays out the catalogue's page around one session. Knobs for the page itself are declared in that
 * session, read back as strings and turned into the props of the phones. A wide window gets a
 * light and a dark phone between the story list and the tools, scaled to fit, and a narrow one
 * gets a single frame without panels. Another look or system changes the frames' `key` and so
 * starts their apps anew, while another text size goes to the phones that are running.
 */
import { type CSSProperties, useEffect, useState } from 'react';
import { KnobPanel } from '@/catalogue/engine/panels/KnobPanel';
import { LogPanel } from '@/catalogue/engine/panels/LogPanel';
import { StoryList } from '@/catalogue/engine/panels/StoryList';
import type { Session } from '@/catalogue/engine/session';
import { useSession } from '@/catalogue/engine/useSession';
import { AppFrame, type FrameProps } from './AppFrame';

const pageKnobs = { owner: 'page', kind: 'radios' } as const;

/**
 * What `declare` returns is the key under which `turned` holds that knob's value. The names are
 * matched by position, so a knob added in between has to be added at the same place on the left.
 */
function declareKnobs(session: Session) {
  const [look, phone, textSize] = [
    session.declare({ ...pageKnobs, label: 'Look', initial: 'refreshed', choices: ['refreshed', 'release'] }),
    session.declare({ ...pageKnobs, label: 'Phone', initial: 'Android', choices: ['Android', 'iPhone'] }),
    session.declare({
      owner: 'page',
      kind: 'number',
      label: 'Text size',
      initial: '1',
      range: { min: 0.8, max: 2, step: 0.1 },
    }),
  ];
  return { look, phone, textSize };
}

/** What the list, the tools and the gaps need beside two phones of 390 × 844. */
const besides = { width: 264 + 300 + 60, height: 24 };
/**
 * In a window 1000 wide, two phones still fit at (1000 − 624) / 780 ≈ 0.48; at 999 the scale is
 * undefined. One of 1280 × 720 gives the lesser of 656 / 780 ≈ 0.84 and 696 / 844 ≈ 0.82, so there
 * the height decides.
 */
const narrow = 1000;

/** How large two phones can be without anybody having to scroll; nothing where there is no room for two. */
const fittingScale = () =>
  window.innerWidth < narrow
    ? undefined
    : Math.min(1, (window.innerWidth - besides.width) / 780, (window.innerHeight - besides.height) / 844);

function useScale() {
  const [scale, setScale] = useState(fittingScale);
  useEffect(() => {
    // Setting an equal scale renders nothing anew, so resizing a window that has room for both
    // phones at full size costs little.
    const fit = () => setScale(fittingScale());
    window.addEventListener('resize', fit);
    return () => window.removeEventListener('resize', fit);
  }, []);
  return scale;
}

export function Workbench({ session }: { session: Session }) {
  // Declared in the initializer, so that the keys exist before the first render reads `turned`
  // with them, and later renders don't declare the knobs again.
  const [keys] = useState(() => declareKnobs(session));
  const turned = useSession(session, 'turned');
  // `turned` can also come from the page's address, so any text is possible. Whatever isn't
  // 'release' or 'iPhone' counts as the initial choice. A text size that is absent, zero or no
  // number becomes 1: Number(undefined) is NaN, and NaN || 1 is 1.
  const frame: FrameProps = {
    session,
    isRefreshed: turned[keys.look] !== 'release',
    os: turned[keys.phone] === 'iPhone' ? 'ios' : 'android',
    textSize: Number(turned[keys.textSize]) || 1,
  };
  // What an app reads only once, when it starts.
  const start = `${frame.os} ${frame.isRefreshed}`;
  const scale = useScale();
  // Without a scheme, the frame leaves `isDark` to the session. `OpenFirst` isn't mounted here, so
  // no story is opened unasked. Resizing across the limit swaps one tree for the other, which
  // starts the apps anew.
  if (!scale) return <AppFrame key={start} {...frame} />;
  // The scale is a CSS variable and not part of a `key`, so the apps keep running while the window
  // is resized. The panel hides `isDark` because both frames hold a value of their own, and
  // turning it would change neither.
  return (
    <>
      <OpenFirst session={session} />
      <div className="list">
        <StoryList session={session} />
      </div>
      <main className="phones" aria-label="Phones" style={{ '--scale': scale } as CSSProperties}>
        <AppFrame key={`light ${start}`} {...frame} scheme="light" />
        <AppFrame key={`dark ${start}`} {...frame} scheme="dark" />
      </main>
      <aside className="tools" aria-label="Tools">
        <KnobPanel session={session} hidden={['isDark']} />
        <LogPanel session={session} />
      </aside>
    </>
  );
}

/** An address without a story leads to one that shows much of the app at once. */
function OpenFirst({ session }: { session: Session }) {
  // A component of its own, so that new titles render this and not the whole workbench.
  const titles = useSession(session, 'titles');
  useEffect(() => {
    // While there are no titles yet, `first` is undefined and nothing happens; the effect runs
    // again when they change.
    const first = titles.find(({ title }) => title === 'Screens|DynamicHomeScreen') ?? titles[0];
    // `chosen` is read at this moment and not subscribed to, so a story from the address or one
    // chosen meanwhile is kept. The `!` counts on a listed title having at least one story.
    if (first && !session.state.chosen) session.open(first.title, first.stories[0]!);
  }, [session, titles]);
  return null;
}
