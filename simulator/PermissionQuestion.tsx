// The system dialog that the simulated phone shows over the app when the app requests a permission.
import { useEffect, useRef } from 'react';
import { expo } from '@/app.json';
import {
  calendarPermission,
  contactsPermission,
  locationPermission,
  notificationPermission,
} from '@/platform/simulated/state';
import { usePhone } from './usePhone';

const wishes: Record<string, string | undefined> = {
  [notificationPermission]: 'send you notifications',
  [locationPermission]: 'know where you are',
  [calendarPermission]: 'add events to your calendar',
  [contactsPermission]: 'add people to your contacts',
};

/** Modal for the phone alone, whose frame makes the app inert meanwhile. The panel stays usable. */
export function PermissionQuestion({ name }: { name: string }) {
  const { phone, state } = usePhone();
  const dialog = useRef<HTMLDivElement>(null);

  // The dialog takes the focus and not a button, so that a key meant for the app answers nothing.
  useEffect(() => {
    const previous = document.activeElement as HTMLElement | null;
    dialog.current?.focus();
    return () => {
      if (document.activeElement === document.body) previous?.focus();
    };
  }, []);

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
