// Browser side of the calendar's benchmark: a pager of the church-management module with plain views.
import { createRoot } from 'react-dom/client';
import { newScreen, until } from '@/bench/support/inPage';
import { defaultTheme, ThemeContext } from '@/hmt/core/host/theme';
import { HorizontalPager } from '@/hmt/kit/display/HorizontalPager';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';

/**
 * Mounts a pager as wide as the window, with numbered pages 400 high, and resolves once the first
 * page's text is in the document. At least one page is needed for that text to appear, and the
 * wait says nothing about the later pages.
 */
export async function install(pages: number) {
  createRoot(newScreen()).render(
    <ThemeContext value={defaultTheme}>
      <HorizontalPager width={innerWidth}>
        {Array.from({ length: pages }, (_, index) => (
          <Box center height={400} key={String(index)}>
            <KitText>{`Page ${index + 1}`}</KitText>
          </Box>
        ))}
      </HorizontalPager>
    </ThemeContext>,
  );
  await until(() => document.body.textContent?.includes('Page 1'));
}
