// One page of a PDF in the browser. It holds a canvas only while it is in or near the viewport.
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { PageLink, PdfPage } from './engine';

interface Props {
  page: PdfPage;
  label: string;
  scale: number;
  scroller: RefObject<HTMLElement | null>;
  onPressLink(target: PageLink['target']): void;
  onError(error: unknown): void;
}

export function Page({ page, label, scale, scroller, onPressLink, onError }: Props) {
  const layers = useRef<HTMLDivElement>(null);
  const [isNear, setIsNear] = useState(false);
  /** Undefined until the page has first been rendered. */
  const [links, setLinks] = useState<PageLink[]>();

  useEffect(() => {
    const observer = new IntersectionObserver(entries => setIsNear(entries.at(-1)!.isIntersecting), {
      root: scroller.current,
      rootMargin: '100%',
    });
    observer.observe(layers.current!);
    return () => observer.disconnect();
  }, [scroller]);

  const reportError = useEffectEvent(onError);
  useEffect(() => {
    const element = layers.current!;
    if (!isNear) return element.replaceChildren();
    const rendering = new AbortController();
    // At a new scale the old picture stays, stretched, until the sharp one is ready.
    Promise.all([page.render(scale, rendering.signal), page.readLinks()]).then(
      ([rendered, found]) => {
        if (rendering.signal.aborted) return;
        element.replaceChildren(...rendered);
        setLinks(found);
      },
      error => rendering.signal.aborted || reportError(error),
    );
    return () => rendering.abort();
  }, [page, scale, isNear]);

  return (
    <section
      aria-busy={isNear && !links}
      aria-label={label}
      className="pdf-page"
      style={{ width: page.width * scale, height: page.height * scale }}
    >
      <div ref={layers} className="pdf-layers" />
      {links?.map(({ target, label: linkLabel, left, top, width, height }, index) => (
        // biome-ignore lint/a11y/useAnchorContent: it lies over its text, and has that text as its label
        <a
          // biome-ignore lint/suspicious/noArrayIndexKey: a page's links never change, and two may be alike
          key={index}
          aria-label={linkLabel}
          className="pdf-link"
          href={typeof target === 'string' ? target : '#'}
          rel="noreferrer"
          style={{ left: left * scale, top: top * scale, width: width * scale, height: height * scale }}
          onClick={event => {
            event.preventDefault();
            onPressLink(target);
          }}
        />
      ))}
    </section>
  );
}
