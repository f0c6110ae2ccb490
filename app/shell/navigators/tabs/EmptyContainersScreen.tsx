import { useEffect } from 'react';
import { IconType } from '@/app/design/icons/iconType';
import { MessageScreen } from '@/app/design/sheets/MessageScreen';
import { launchScreen } from '@/platform/launchScreen';

/** Stands in the place of a church's tabs when there are none, and of a part that is switched off. */
export function EmptyContainersScreen() {
  useEffect(launchScreen.hide, []);
  return (
    <MessageScreen
      icon="AlertTriangle"
      iconType={IconType.SVG}
      headerText="App content temporarily unavailable"
      messageText="Please come back and try again later."
    />
  );
}
