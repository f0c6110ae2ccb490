// A logo made for a light bar, on a dark one: white all over where it could hardly be seen.
import { useEffect, useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import { CachedPicture } from '../../../platform/picture';
import { runtime } from '../../../platform/runtime';
import { useTheme } from '../../design/theme/useTheme';
import { Colors } from '../../design/tokens/colors';
import { useRefetchOnError } from './useRefetchWhenOnline';

interface Props {
  url: string;
  defaultBackgroundColor: string;
  style: StyleProp<ImageStyle>;
}

type Analysis = { isLowContrast: boolean } | { error: unknown };

export function ContrastCheckedLogo({ url, defaultBackgroundColor, style }: Props) {
  const bar = useTheme().themeColors.background.navigationBar;
  const [analysis, setAnalysis] = useState<Analysis>();
  const [attempt, setAttempt] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt looks at the same logo again
  useEffect(() => {
    let isWanted = true;
    const tell = (found: Analysis) => isWanted && setAnalysis(found);
    runtime
      .afterInteractions()
      .then(() => import('./logoContrast'))
      .then(({ isLogoLowContrast }) => isLogoLowContrast(url, defaultBackgroundColor, bar))
      .then(
        isLowContrast => tell({ isLowContrast }),
        error => tell({ error }),
      );
    return () => {
      isWanted = false;
    };
  }, [url, defaultBackgroundColor, bar, attempt]);

  useRefetchOnError(() => setAttempt(attempt + 1), analysis && 'error' in analysis);

  return (
    <CachedPicture
      source={analysis ? { uri: url } : null}
      tintColor={analysis && 'isLowContrast' in analysis && analysis.isLowContrast ? Colors.WHITE : undefined}
      resizeMode="contain"
      style={style}
    />
  );
}
