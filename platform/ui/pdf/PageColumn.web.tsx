// The scrolling column of a PDF's pages in the browser. A double click or Enter zooms in and out.
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import type { PageLink, PdfPage } from './engine';
import { Page } from './Page';
import type { PdfProps } from './types';

const ZOOMED = 2;

interface Props extends Pick<PdfProps, 'spacing' | 'onPageChanged' | 'onPressLink'> {
  pages: PdfPage[];
  width: number;
  height: number;
  onError(error: unknown): void;
}

/** The reading line moves from the top of the viewport to its bottom as it scrolls, so that it meets every page. */
function findCurrentPage({ children, scrollTop, scrollHeight, clientHeight }: HTMLElement): number {
  const line = scrollTop * (1 + clientHeight / Math.max(scrollHeight - clientHeight, 1));
  return Math.max([...children].filter(page => (page as HTMLElement).offsetTop <= line).length, 1);
}

export function PageColumn({ pages, width, height, spacing, onPageChanged, onPressLink, onError }: Props) {
  const scroller = useRef<HTMLDivElement>(null);
  const [zoom, setZoom] = useState(1);
  const [currentPage, setCurrentPage] = useState(1);

  const reportPage = useEffectEvent((page: number) => onPageChanged?.(page, pages.length));
  useEffect(() => void reportPage(currentPage), [currentPage]);

  /** Keeps the given point of the viewport over the same spot of the document. */
  function toggleZoom(x: number, y: number) {
    const element = scroller.current!;
    const nextZoom = zoom === 1 ? ZOOMED : 1;
    const left = ((element.scrollLeft + x) * nextZoom) / zoom - x;
    const top = ((element.scrollTop + y) * nextZoom) / zoom - y;
    flushSync(() => setZoom(nextZoom));
    element.scrollTo(left, top);
  }

  function followLink(target: PageLink['target']) {
    if (typeof target === 'string') return onPressLink?.(target);
    const page = scroller.current?.children[target] as HTMLElement | undefined;
    if (page) scroller.current?.scrollTo({ top: page.offsetTop });
  }

  return (
    <div
      ref={scroller}
      role="document"
      aria-label="PDF"
      className="pdf-column"
      // Fitted pages need the whole width; zoomed ones need a way to scroll sideways by mouse.
      style={{ gap: spacing * zoom, scrollbarWidth: zoom === 1 ? 'none' : 'thin' }}
      // biome-ignore lint/a11y/noNoninteractiveTabindex: the keyboard scrolls and zooms it
      tabIndex={0}
      onScroll={event => setCurrentPage(findCurrentPage(event.currentTarget))}
      // Otherwise the second click would select a word.
      onMouseDown={event => event.detail > 1 && event.preventDefault()}
      onDoubleClick={({ clientX, clientY, currentTarget }) => {
        const { left, top } = currentTarget.getBoundingClientRect();
        toggleZoom(clientX - left, clientY - top);
      }}
      onKeyDown={({ key, target, currentTarget }) =>
        key === 'Enter' && target === currentTarget && toggleZoom(0, 0)
      }
    >
      {pages.map((page, index) => (
        <Page
          // biome-ignore lint/suspicious/noArrayIndexKey: a page is identified by its number
          key={index}
          page={page}
          label={`Page ${index + 1} of ${pages.length}`}
          scale={Math.min(width / page.width, height / page.height) * zoom}
          scroller={scroller}
          onPressLink={followLink}
          onError={onError}
        />
      ))}
    </div>
  );
}
