// The `screenLayout` of the app's stack navigators: moves the keyboard focus into pushed screens and back out of them.
import { type ReactNode, useState } from 'react';
import { ScreenFocus } from '@/platform/ui/focus';

interface Props {
  route: { key: string };
  navigation: { getState(): { routes: { key: string }[] } };
  children: ReactNode;
}

export const stackScreenLayout = (props: Props) => <StackScreenLayout {...props} />;

/** A stack's first screen leaves the focus alone: it belongs to the tab that was pressed. */
function StackScreenLayout({ route, navigation, children }: Props) {
  const [isPushed] = useState(
    () => navigation.getState().routes.findIndex(({ key }) => key === route.key) !== 0,
  );
  return isPushed ? <ScreenFocus>{children}</ScreenFocus> : children;
}
