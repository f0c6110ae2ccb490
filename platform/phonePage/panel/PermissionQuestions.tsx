// What a phone would ask its owner in a dialog of its own. For notifications it does so itself.
import { notificationPermission } from '../../playedPhone/state';
import { usePhone } from '../usePhone';
import { Button, Section } from './controls';

export function PermissionQuestions() {
  const { phone, state, page } = usePhone();
  const answer = (name: string, isAllowed: boolean) =>
    phone.answer({ permissions: { ...state.permissions, [name]: isAllowed } });
  return (
    <div role="alert">
      {page.wanted
        .filter(name => name !== notificationPermission && !(name in state.permissions))
        .map(name => (
          <Section key={name} title="The app asks for a permission" hint={name}>
            <div className="buttons">
              <Button onPress={() => answer(name, true)}>Allow</Button>
              <Button onPress={() => answer(name, false)}>Don’t allow</Button>
            </div>
          </Section>
        ))}
    </div>
  );
}
