// Lays out the phone and its panel: side by side, or one at a time in a narrow window.
import { useState } from 'react';
import { PhoneFrame } from './PhoneFrame';
import { Panel } from './panel/Panel';

export function Simulator() {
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
