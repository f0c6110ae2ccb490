// The simulated phone's permission prompt, shown over the app.
import { expo } from '@/app.json';
import { locationPermission, notificationPermission } from '@/platform/simulated/state';
import { usePhone } from './usePhone';

const wishes: Record<string, string | undefined> = {
  [notificationPermission]: 'send you notifications',
  [locationPermission]: 'know where you are',
};

export function PermissionQuestion() {
  const { phone, state, page } = usePhone();
  const name = page.wanted.find(wanted => !(wanted in state.permissions));
  if (!name) return null;
  const answer = (isAllowed: boolean) =>
    phone.answer({ permissions: { ...state.permissions, [name]: isAllowed } });
  return (
    <div role="alertdialog" aria-labelledby="permissionQuestion" className="question">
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
