// "About this app": facts that support staff ask a user to read out or to copy.
import { useEffect, useState } from 'react';
import { getDevTools } from '@/app/core/devTools';
import { useAppSelector } from '@/app/core/store/hooks';
import { getSettings } from '@/app/design/church/settingsSlice';
import { copyToClipboard } from '@/app/settings/copyToClipboard';
import { alert, toast } from '@/platform/alert';
import { DeviceUtil } from '@/platform/device';
import { runtime } from '@/platform/runtime';
import { DiagnosticsView } from './DiagnosticsView';
import { type DiagnosticsRow, readFacts, readLocationRow } from './diagnosticsFacts';

/**
 * Copying all puts each row on a line of its own, in the order shown. The tester menu's switch is
 * an optional part of the dev tools; without it the view gets undefined and leaves the button out.
 */
export function Diagnostics() {
  const rows = useDiagnosticsRows();
  return (
    <DiagnosticsView
      rows={rows}
      copyRow={row => copy(describe(row))}
      copyAll={() => copy(rows.map(row => `${describe(row)}\n`).join(''))}
      testerMenuSwitch={getDevTools().getTesterMenuSwitch?.()}
    />
  );
}

/**
 * Fills the rows in two steps, the quick facts first and the location after them, because the
 * search for a position can take long. New settings start a new reading, and the old rows stay
 * until it delivers.
 */
function useDiagnosticsRows(): DiagnosticsRow[] {
  const settings = useAppSelector(getSettings);
  const [rows, setRows] = useState<DiagnosticsRow[]>([]);
  useEffect(() => {
    let isCurrent = true;
    async function load() {
      await runtime.afterInteractions();
      const facts = await readFacts(settings);
      // Checked after the waiting and before each update: a reading that outlived its settings or
      // its screen must not overwrite newer rows.
      if (!isCurrent) return;
      setRows(facts);
      const location = await readLocationRow();
      if (isCurrent) setRows([...facts, location]);
    }
    void load();
    return () => {
      isCurrent = false;
    };
  }, [settings]);
  return rows;
}

const describe = ({ header, text }: DiagnosticsRow) => `${header} : ${text}`;

const confirmation = 'Your app data has been copied to your clipboard and can now be pasted.';

async function copy(text: string): Promise<void> {
  // Without a successful copy there is no confirmation.
  if (!(await copyToClipboard(text))) return;
  if (DeviceUtil.os === 'ios') alert('Data Copied', confirmation, [{ text: 'OK' }]);
  else toast(confirmation);
}
