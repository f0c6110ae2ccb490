// The simulator page: a phone that runs the app, and its control panel.
import { StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import { createPhone } from './createPhone';
import { Simulator } from './Simulator';
import { PhoneProvider } from './usePhone';
import './page.css';
import './phone.css';
import './panel.css';

const phone = createPhone();
window.phone = phone;

createRoot(document.getElementById('page')!).render(
  <StrictMode>
    <PhoneProvider value={phone}>
      <Simulator />
    </PhoneProvider>
  </StrictMode>,
);
