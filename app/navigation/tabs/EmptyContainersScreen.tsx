import { useEffect } from 'react';
import { launchScreen } from '../../../platform/launchScreen';
import { IconType } from '../../design/icons/iconType';
import { MessageScreen } from '../../design/sheets/MessageScreen';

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
