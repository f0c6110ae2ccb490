// Runs in the browser: the finder's card slides up, and a plain view does the same.
import type { ReactNode } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { View } from 'react-native';
import { loadDevSettings } from '../app/shell/devSettings';
import { slowFrames } from './support/slowFrames';

const slideTime = 1200;

let root: Root | undefined;

async function slide(content: ReactNode): Promise<number> {
  const { FinderCard } = await import('../app/tenant/finder/FinderCard');
  const { Sky } = await import('../app/tenant/finder/Sky');
  root?.unmount();
  document.body.innerHTML = '<div id="finder" style="position: fixed; inset: 0; display: flex"></div>';
  root = createRoot(document.getElementById('finder')!);
  const frames = slowFrames(slideTime);
  root.render(
    <View style={{ flex: 1, overflow: 'hidden' }}>
      <Sky />
      <FinderCard slidesIn>{content}</FinderCard>
    </View>,
  );
  return frames;
}

export const prepare = loadDevSettings;

export const plain = () => slide(<View style={{ flex: 1, backgroundColor: 'white' }} />);

export async function keyword() {
  const { KeywordEntry } = await import('../app/tenant/finder/keyword/KeywordEntry');
  const nothing = () => {};
  const slowest = await slide(
    <KeywordEntry
      fingerprintStatus="notMatched"
      isValidatingKeyword={false}
      isSearchScreenVisible={false}
      enterKeyword={nothing}
      startSearchScreen={nothing}
      cancelSearchScreen={nothing}
      selectTenantFromSearchResult={nothing}
      cancelAppendingTenant={nothing}
      navigateToConfirmScreen={nothing}
      navigateBack={nothing}
      onAlert={nothing}
      renderSearchScreen={() => null}
    />,
  );
  if (!document.body.textContent.includes('Connect to your church')) throw new Error('No card has come');
  return slowest;
}
