// Drives the phone's calendars directly.
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FlatButton } from '@/app/design/buttons/FlatButton';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { guessTimeZone } from '@/lib/timeZone';
import { alert } from '@/platform/alert';
import { Calendar } from '@/platform/calendar';
import { DeviceUtil } from '@/platform/device';
import { systemPermissions } from '@/platform/permissions';
import type { PermissionAnswer } from '@/platform/permissions/types';

const dayMs = 24 * 60 * 60 * 1000;
/**
 * Gives an ISO string in UTC, offset by whole days of 24 hours: fromNow(-1) is 86,400,000 ms ago.
 * A clock change in between shifts the local hour.
 */
const fromNow = (days: number) => new Date(Date.now() + days * dayMs).toISOString();

const show = (title: string, message: string) => alert(title, message, [{ text: 'OK', style: 'default' }]);

/**
 * canAskAgain matters only without a grant: true reads as 'undetermined', false as 'denied'.
 */
function showPermission({ granted, canAskAgain }: PermissionAnswer) {
  const refused = canAskAgain ? 'undetermined' : 'denied';
  show('Calendar permission', granted ? 'granted' : refused);
}

/**
 * Takes the default calendar on iOS and the first listed one elsewhere. An empty list gives
 * undefined, which turns into an error here instead of failing later on the id.
 */
async function pickCalendar(): Promise<string> {
  const calendar = DeviceUtil.os === 'ios' ? await Calendar.getDefault() : (await Calendar.list())[0];
  if (!calendar) throw new Error('The phone has no calendar');
  return calendar.id;
}

/**
 * Writes a real event, lasting 24 hours from now, into the chosen calendar, and shows whatever
 * addEntry resolves to. Each press adds another.
 */
async function addEvent() {
  const event = { title: 'new event', start: fromNow(0), end: fromNow(1), timezone: guessTimeZone() };
  show('New Event', await Calendar.addEntry(await pickCalendar(), event));
}

/**
 * Looks 24 hours back and 24 hours ahead, in the same calendar that addEvent writes to. With no
 * events the message is empty.
 */
async function listEvents() {
  const events = await Calendar.listEntries(await pickCalendar(), fromNow(-1), fromNow(1));
  show('Events', events.map(({ title, id }) => `title: ${title}, id: ${id}`).join('\n'));
}

const calls: [text: string, call: () => Promise<void>][] = [
  ['Get Calendar Permission', async () => showPermission(await systemPermissions.get('calendar'))],
  ['Request Calendar Permission', async () => showPermission(await systemPermissions.ask('calendar'))],
  ['New Event', addEvent],
  ['Get Events', listEvents],
];

const Column = ({ children }: { children: ReactNode }) => (
  <View style={{ padding: 16, alignItems: 'center', gap: 16 }}>{children}</View>
);

const stories: StoryFunction = storiesOf => {
  // The press handler drops the promise, so the catch is what brings a failure to the user, in an
  // alert titled with the button's text. Since the calls are async functions, an error thrown
  // inside them also arrives there as a rejection.
  storiesOf('Native Modules|Device Calendar').add('Device Calendar', () => (
    <Column>
      {calls.map(([text, call]) => (
        <FlatButton
          key={text}
          onPress={() => void call().catch(error => show(text, String(error)))}
          label={text}
        />
      ))}
    </Column>
  ));
};

export default stories;
