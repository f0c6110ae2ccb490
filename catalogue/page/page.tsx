// The page at /catalogue: two phones with the same story, one light, one dark, and the tools beside them.
// In a narrow window the catalogue fills it, as on a phone.
import { createRoot } from 'react-dom/client';
import { createSession } from '@/catalogue/engine/session';
import { readAddress, writeAddress } from './address';
import { Workbench } from './Workbench';
import './page.css';

const session = createSession(readAddress(window.location.search));
/** For whoever works the page from outside. */
Object.assign(window, { catalogue: session });
session.subscribe(() => window.history.replaceState(null, '', writeAddress(session.state)));

createRoot(document.getElementById('page')!).render(<Workbench session={session} />);
