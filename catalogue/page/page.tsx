// The page at /catalogue: the same story on a light and a dark phone, beside the panels. In a narrow window
// it uses the phone layout.
import { createRoot } from 'react-dom/client';
import { createSession, type SessionState } from '@/catalogue/engine/session';
import { Workbench } from './Workbench';
import './page.css';

type Shown = Pick<SessionState, 'chosen' | 'turned'>;

/** A story's address includes every changed knob by its label. */
function readAddress(query: string): Shown {
  const { title, story, ...turned } = Object.fromEntries(new URLSearchParams(query));
  return { chosen: title && story ? { title, story } : undefined, turned };
}

const writeAddress = ({ chosen, turned }: Shown) => `?${new URLSearchParams({ ...chosen, ...turned })}`;

const session = createSession(readAddress(window.location.search));
/** For whoever works the page from outside. */
Object.assign(window, { catalogue: session });
let written: string;
session.subscribe(() => {
  const address = writeAddress(session.state);
  if (address !== written) window.history.replaceState(null, '', address);
  written = address;
});

createRoot(document.getElementById('page')!).render(<Workbench session={session} />);
