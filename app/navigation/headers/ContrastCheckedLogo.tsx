// Renders a logo on a dark header, tinted white when its contrast is too low.
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import { getNetworkStatus } from '@/app/core/store/global';
import { useAppSelector } from '@/app/core/store/hooks';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { runtime } from '@/platform/runtime';
import { CachedPicture } from '@/platform/ui/picture';

interface Props {
  url: string;
  defaultBackgroundColor: string;
  style: StyleProp<ImageStyle>;
}

type Analysis = 'running' | 'low contrast' | 'fine' | 'failed';

export function ContrastCheckedLogo({ url, defaultBackgroundColor, style }: Props) {
  const bar = useTheme().themeColors.background.navigationBar;
  const [analysis, setAnalysis] = useState<Analysis>('running');
  const [attempt, setAttempt] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt looks at the same logo again
  useEffect(() => {
    let isWanted = true;
    const tell = (found: Analysis) => isWanted && setAnalysis(found);
    const fail = (error: unknown) => {
      console.warn("The church's logo can't be analysed", error);
      tell('failed');
    };
    runtime
      .afterInteractions()
      .then(() => import('./logoContrast'))
      .then(({ isLogoLowContrast }) => isLogoLowContrast(url, defaultBackgroundColor, bar))
      .then(isLowContrast => tell(isLowContrast ? 'low contrast' : 'fine'), fail);
    return () => {
      isWanted = false;
    };
  }, [url, defaultBackgroundColor, bar, attempt]);

  useWhenOnlineAgain(() => {
    if (analysis === 'failed') setAttempt(attempt + 1);
  });

  return (
    <CachedPicture
      source={analysis === 'running' ? null : { uri: url }}
      tintColor={analysis === 'low contrast' ? Colors.WHITE : undefined}
      resizeMode="contain"
      style={style}
    />
  );
}

/** Until the first report, the phone isn't offline. */
function useWhenOnlineAgain(callback: () => void): void {
  const isOnline = useAppSelector(getNetworkStatus);
  const wasOnline = useRef(isOnline);
  const tell = useEffectEvent(callback);
  useEffect(() => {
    if (isOnline && wasOnline.current === false) tell();
    wasOnline.current = isOnline;
  }, [isOnline]);
}
