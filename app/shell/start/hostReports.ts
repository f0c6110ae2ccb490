// What the host tells the app, in words for the screen.
import { host } from '../../../platform/host';
import type { HostEvents } from '../../../platform/host/types';

export interface HostReport {
  title: string;
  /** What the event carried, by name. */
  details: [name: string, value: string][];
}

type Describe<Payload> = (payload: Payload) => HostReport | undefined;

const linkOpened = ({ url }: { url: string }): HostReport => ({
  title: 'Link opened',
  details: [['Address', url]],
});

const describe: { [Name in keyof HostEvents]: Describe<HostEvents[Name]> } = {
  gcm_message_received: ({ message_uuid, background, deep_link }) => ({
    title: 'Notification opened',
    details: [
      ['Message', message_uuid],
      ['Link', deep_link || 'None'],
      ['App was', background ? 'In the background' : 'On the screen'],
    ],
  }),
  // The host also answers when it has nothing, and nothing is no news.
  fetch_pending_messages: ({ pending_messages }) => {
    if (!pending_messages) return undefined;
    const uuids = pending_messages.split(',');
    return {
      title: uuids.length === 1 ? '1 message delivered' : `${uuids.length} messages delivered`,
      details: uuids.map((uuid, index) => [`Message ${index + 1}`, uuid]),
    };
  },
  host_link_opened: linkOpened,
  url: linkOpened,
  downloadBytesWritten: bytes => ({ title: 'Downloading', details: [['Bytes so far', String(bytes)]] }),
};

/** Hands on each report of the host until the returned function is called. */
export function subscribeToHostReports(onReport: (report: HostReport) => void): () => void {
  const listen = <Name extends keyof HostEvents>(name: Name) =>
    host.on(name, payload => {
      const report = describe[name](payload);
      if (report) onReport(report);
    });
  const subscriptions = (Object.keys(describe) as (keyof HostEvents)[]).map(name => listen(name));
  return () => {
    for (const unsubscribe of subscriptions) unsubscribe();
  };
}
