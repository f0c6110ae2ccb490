// The page at /catalogue: the same story on a light and a dark phone, beside the panels. In a narrow window
// it uses the phone layout.
import { createRoot } from 'react-dom/client';
import { createSession } from '@/catalogue/engine/session';
import { readAddress, writeAddress } from './address';
import { Workbench } from './Workbench';
import './page.css';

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
