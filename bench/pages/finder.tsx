// Browser side of the finder benchmark: slides up the finder's card, and a plain view as the baseline.
import type { ReactNode } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { View } from 'react-native';
import { FinderCard } from '@/app/lifecycle/finder/FinderCard';
import { KeywordEntry } from '@/app/lifecycle/finder/keyword/KeywordEntry';
import { Sky } from '@/app/lifecycle/finder/Sky';
import { newScreen, slowFrames } from '@/bench/support/inPage';

/**
 * Measures the slowest frames while the finder's card slides up over the sky, with either a plain
 * view or the keyword entry inside. Both go through the same slide, so that the difference between
 * them comes from the content alone. Each slide is watched for 1,200 ms.
 */
const slideTime = 1200;

let root: Root | undefined;

function slide(content: ReactNode): Promise<number> {
  // Removes the previous card first, as its animations and rendering would add to the frames of
  // the next one.
  root?.unmount();
  root = createRoot(newScreen());
  // Watching starts before the render, so that the frames in which the content mounts are
  // included.
  const frames = slowFrames(slideTime);
  root.render(
    <View style={{ flex: 1, overflow: 'hidden' }}>
      <Sky />
      <FinderCard slidesIn>{content}</FinderCard>
    </View>,
  );
  return frames;
}

export const plain = () => slide(<View style={{ flex: 1, backgroundColor: 'white' }} />);

export async function keyword() {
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
  // Without this check, a card that failed to render would give smooth frames and a good figure.
  if (!document.body.textContent.includes('Connect to your church')) throw new Error('No card has come');
  return slowest;
}
