// Panel section that controls the church-management service.
import { usePhone } from '@/simulator/usePhone';
import { useSwitches } from '@/simulator/useSwitches';
import { Button, Pick, Section } from './controls';

const signInModes = [
  ['normal', 'Normal'],
  ['profileDenied', 'Profile denied'],
  ['churchInactive', 'Church inactive'],
  ['neverSyncs', 'Profile never syncs'],
] as const;

const callModes = [
  ['normal', 'Normal'],
  ['slow', 'Slow'],
  ['readsFail', 'Reads fail'],
  ['writesFail', 'Writes fail'],
] as const;

export function ChurchManagementSection() {
  const { phone } = usePhone();
  const { switches, change } = useSwitches();
  if (!switches) return null;
  return (
    <Section
      title="Church management"
      hint="Groups, serving, check-in and needs, in Lighthouse and Northgate."
    >
      <Pick
        label="Sign-in"
        value={switches.hmtSignIn}
        options={signInModes}
        onChange={hmtSignIn => change({ hmtSignIn })}
      />
      <Pick
        label="Calls"
        value={switches.hmtCalls}
        options={callModes}
        onChange={hmtCalls => change({ hmtCalls })}
      />
      <div className="buttons">
        <Button onPress={() => phone.hmt('expire-tokens')}>Expire its tokens</Button>
        <Button onPress={() => phone.hmt('take-earliest-items')}>Somebody else is faster</Button>
      </div>
    </Section>
  );
}
