// What the phone asks its owner when the app wants to show notifications. Other permissions are asked in the panel.
import { expo } from '../../app.json';
import { notificationPermission } from '../playedPhone/state';
import { usePhone } from './usePhone';

export function NotificationQuestion() {
  const { phone, state, page } = usePhone();
  if (!page.wanted.includes(notificationPermission) || notificationPermission in state.permissions)
    return null;
  const answer = (isAllowed: boolean) =>
    phone.answer({ permissions: { ...state.permissions, [notificationPermission]: isAllowed } });
  return (
    <div role="alertdialog" aria-labelledby="notificationQuestion" className="question">
      <p id="notificationQuestion">Allow {expo.name} to send you notifications?</p>
      <button type="button" className="button" onClick={() => answer(true)}>
        Allow
      </button>
      <button type="button" className="button" onClick={() => answer(false)}>
        Don’t allow
      </button>
    </div>
  );
}
