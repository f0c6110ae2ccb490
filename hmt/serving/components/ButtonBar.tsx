import { type DependencyList, useMemo } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { Button, type ButtonProps } from '@/hmt/kit/buttons/Button';
import { Box } from '@/hmt/kit/primitives/Box';
import { useBottomBar } from '@/hmt/kit/toast/bottomBars';

interface Props {
  /** Each text is also the button's key. */
  buttons: readonly ButtonProps[];
}

/** A row of small buttons below a screen's content. */
export function ButtonBar({ buttons }: Props) {
  useBottomBar();
  return (
    <Box
      backgroundColor={Color.cardBackground}
      borderVertical
      horizontal
      justifyContent="space-around"
      paddingHorizontal="sm"
      paddingVertical
    >
      {buttons.map(button => (
        <Button flex key={button.text} marginHorizontal="sm" size="sm" {...button} />
      ))}
    </Box>
  );
}

/** Builds the buttons anew when a dependency changes. */
export const useButtons = (build: () => ButtonProps[], dependencies: DependencyList): ButtonProps[] =>
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller lists what its function reads.
  useMemo(build, dependencies);
