// The panel's control for the user's answer to one permission request.
import { usePhone } from '@/simulator/usePhone';
import { Choice } from './controls';

export function PermissionChoice({ label, name }: { label: string; name: string }) {
  const { phone, state } = usePhone();
  // "Not asked" is the absence of the name, not a value. With { camera: true }, choosing it for
  // "camera" sends {}, while "Refused" sends { camera: false }; the other permissions are passed
  // on unchanged.
  const { [name]: isAllowed, ...others } = state.permissions;
  return (
    <Choice
      label={label}
      value={isAllowed === undefined ? 'undetermined' : isAllowed}
      options={[
        ['undetermined', 'Not asked'],
        [true, 'Allowed'],
        [false, 'Refused'],
      ]}
      onChange={chosen =>
        phone.answer({
          permissions: chosen === 'undetermined' ? others : { ...others, [name]: chosen === true },
        })
      }
    />
  );
}
