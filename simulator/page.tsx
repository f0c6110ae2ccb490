// The simulator page: a phone that runs the app, and its control panel. They are side by side, or one at a time in a
// narrow window.
import { StrictMode, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { createPhone } from './createPhone';
import { PhoneFrame } from './PhoneFrame';
import { Panel } from './panel/Panel';
import { PhoneProvider } from './usePhone';
import './page.css';
import './phone.css';
import './panel.css';

function Simulator() {
  const [isPanelOpen, setIsPanelOpen] = useState(false);
  return (
    <div className={isPanelOpen ? 'simulator panel-open' : 'simulator'}>
      <PhoneFrame />
      <button type="button" className="panel-handle" onClick={() => setIsPanelOpen(!isPanelOpen)}>
        {isPanelOpen ? 'Phone' : 'Panel'}
      </button>
      <Panel />
    </div>
  );
}

const phone = createPhone();
window.phone = phone;

createRoot(document.getElementById('page')!).render(
  <StrictMode>
    <PhoneProvider value={phone}>
      <Simulator />
    </PhoneProvider>
  </StrictMode>,
);
