// Renders floating content above the screens, in the nearest host, instead of in its own place.
import {
  type ComponentProps,
  createContext,
  Fragment,
  type ReactNode,
  useContext,
  useEffect,
  useId,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import { Fade } from '@/hmt/kit/primitives/Fade';

class PortalContents {
  private contents: ReadonlyMap<string, ReactNode> = new Map();
  private readonly listeners = new Set<() => void>();

  readonly get = () => this.contents;

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  set(key: string, content: ReactNode) {
    this.change(new Map(this.contents).set(key, content));
  }

  remove(key: string) {
    const others = new Map(this.contents);
    others.delete(key);
    this.change(others);
  }

  private change(contents: ReadonlyMap<string, ReactNode>) {
    this.contents = contents;
    for (const listener of [...this.listeners]) listener();
  }
}

const PortalContext = createContext(new PortalContents());

/** Wraps the screens and the host. */
export function PortalProvider({ children }: { children: ReactNode }) {
  const [contents] = useState(() => new PortalContents());
  return <PortalContext value={contents}>{children}</PortalContext>;
}

/** Rendered after the screens, so that it covers them. */
export function PortalHost() {
  const contents = useContext(PortalContext);
  const shown = useSyncExternalStore(contents.subscribe, contents.get);
  return [...shown].map(([key, content]) => <Fragment key={key}>{content}</Fragment>);
}

interface Props extends Omit<ComponentProps<typeof Fade>, 'in'> {
  isOpen: boolean;
}

/** The other props are those of the box around the children. */
export function Portal({ isOpen, ...box }: Props) {
  const contents = useContext(PortalContext);
  const key = useId();
  useLayoutEffect(() => contents.set(key, <Fade {...box} in={isOpen} />));
  useEffect(() => () => contents.remove(key), [contents, key]);
  return null;
}
