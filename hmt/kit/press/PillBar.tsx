// The bar under a screen's header that holds its pills.
import { Children, memo, type ReactNode } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { useColorSchemeValue } from '@/hmt/core/host/theme';
import { Fade } from '@/hmt/kit/primitives/Fade';
import { ScreenScrollView } from '@/hmt/kit/primitives/ScreenScrollView';
import { Size } from '@/hmt/kit/style/sizes';

const contentStyle = { paddingLeft: Size.md, paddingRight: Size.md + 32 };

export const PillBar = memo(function PillBar({ children }: { children?: ReactNode }) {
  return (
    <Fade
      in
      backgroundColor={useColorSchemeValue(Color.cardBackground, Color.background)}
      borderVertical
      elevation={1}
      testID="pillBar"
      zIndex={1}
    >
      <ScreenScrollView
        contentContainerStyle={contentStyle}
        horizontal
        marginVertical
        scrollEnabled={Children.toArray(children).length > 1}
        showsHorizontalScrollIndicator={false}
      >
        {children}
      </ScreenScrollView>
    </Fade>
  );
});
