// The system dialog that the simulated phone shows over the app when the app requests a permission.
import { expo } from '@/app.json';
import {
  calendarPermission,
  cameraPermission,
  contactsPermission,
  locationPermission,
  notificationPermission,
} from '@/platform/permissions/names';
import { useDialogFocus } from './useDialogFocus';
import { usePhone } from './usePhone';

const wishes: Record<string, string | undefined> = {
  [notificationPermission]: 'send you notifications',
  [locationPermission]: 'know where you are',
  [calendarPermission]: 'add events to your calendar',
  [cameraPermission]: 'take pictures',
  [contactsPermission]: 'add people to your contacts',
};

/** Modal for the phone alone, whose frame makes the app inert meanwhile. The panel stays usable. */
export function PermissionQuestion({ name }: { name: string }) {
  const { phone, state } = usePhone();
  const dialog = useDialogFocus();

  const answer = (isAllowed: boolean) =>
    phone.answer({ permissions: { ...state.permissions, [name]: isAllowed } });
  return (
    <div
      ref={dialog}
      role="alertdialog"
      aria-labelledby="permissionQuestion"
      tabIndex={-1}
      className="question"
    >
      <p id="permissionQuestion">
        Allow {expo.name} to {wishes[name] ?? `use ${name}`}?
      </p>
      <button type="button" className="button" onClick={() => answer(true)}>
        Allow
      </button>
      <button type="button" className="button" onClick={() => answer(false)}>
        Don’t allow
      </button>
    </div>
  );
}
