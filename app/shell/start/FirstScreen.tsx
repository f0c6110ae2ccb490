// The app's first screen, connected: it listens to the phone and tells the store.
import { useEffect, useState } from 'react';
import { appState } from '../../../platform/appState';
import { DeviceUtil } from '../../../platform/device';
import { host } from '../../../platform/host';
import { network } from '../../../platform/network';
import { ReceivedMessages } from '../../../platform/pendingMessages';
import { churchLooks } from '../../design/church/looks';
import { settingsInit } from '../../design/church/settingsSlice';
import { audioControlSetRate, getRate } from '../../media/audioPlayer';
import { envFile } from '../environment';
import { featureFlags } from '../flags';
import {
  addYoutubeApikey,
  appLaunched,
  appResumed,
  getNetworkStatus,
  networkStatusChange,
  openDropDownAlert,
  setCapturingScreenshot,
  setNoExternalLinks,
} from '../global';
import { useAppDispatch, useAppSelector } from '../hooks';
import type { AppDispatch } from '../state';
import { type HostReport, subscribeToHostReports } from './hostReports';
import { PhoneFacts } from './PhoneFacts';

export interface LaunchFacts {
  youtubeApikey?: string;
  noExternalLinks: boolean;
  capturingScreenshot: boolean;
}

export function FirstScreen({ youtubeApikey, noExternalLinks, capturingScreenshot }: LaunchFacts) {
  const dispatch = useAppDispatch();
  const [look, setLook] = useState<keyof typeof churchLooks>('nothing set');
  const [lastReport, setLastReport] = useState<HostReport>();

  useEffect(() => {
    dispatch(addYoutubeApikey(youtubeApikey ?? ''));
    dispatch(setNoExternalLinks(noExternalLinks));
    dispatch(setCapturingScreenshot(capturingScreenshot));
  }, [dispatch, youtubeApikey, noExternalLinks, capturingScreenshot]);

  useEffect(() => {
    const subscriptions = [
      subscribeToHostReports(setLastReport),
      host.on('fetch_pending_messages', ({ pending_messages }) => {
        if (pending_messages) ReceivedMessages.resetPending();
      }),
      network.subscribe(isConnected => dispatch(networkStatusChange(isConnected))),
      subscribeToForeground(dispatch, setLastReport),
    ];
    ReceivedMessages.checkForPending();
    dispatch(appLaunched());
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe();
    };
  }, [dispatch]);

  return (
    <PhoneFacts
      rate={useAppSelector(getRate)}
      onChooseRate={rate => dispatch(audioControlSetRate(rate, 'FirstScreen'))}
      phone={DeviceUtil}
      envFile={envFile}
      isDarkModeFlagOn={featureFlags.DARK_MODE()}
      isOnline={useAppSelector(getNetworkStatus)}
      lastReport={lastReport}
      look={look}
      onChooseLook={chosen => {
        setLook(chosen);
        dispatch(settingsInit(churchLooks[chosen]));
      }}
      onAlert={() => dispatch(openDropDownAlert('This is how the app tells you something.'))}
    />
  );
}

function subscribeToForeground(dispatch: AppDispatch, onReport: (report: HostReport) => void) {
  let wasInBackground = false;
  return appState.subscribe(state => {
    if (state === 'background') onReport({ title: 'App sent to the background', details: [] });
    else if (wasInBackground) {
      onReport({ title: 'App back on the screen', details: [] });
      dispatch(appResumed());
    }
    wasInBackground = state === 'background';
  });
}
