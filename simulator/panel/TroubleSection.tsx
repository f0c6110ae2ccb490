// Panel section that injects failures.

import type { CallRule } from '@/server/world';
import { usePhone } from '@/simulator/usePhone';
import { useSwitches } from '@/simulator/useSwitches';
import { Button, Section, Switch } from './controls';

const held: CallRule[] = [
  { path: '/mobile', hold: true },
  { path: '/identity', hold: true },
];

/** A usual church is there after ten seconds. */
const slow: CallRule[] = [{ path: '/content', rate: 120_000 }];

export function TroubleSection() {
  const { phone } = usePhone();
  const { switches, change, release } = useSwitches();

  const isOn = (rules: CallRule[]) =>
    rules.every(({ path, hold, rate }) =>
      switches?.calls.some(rule => rule.path === path && rule.hold === hold && rule.rate === rate),
    );
  const choose = (isHeld: boolean, isSlow: boolean) => {
    change({ calls: [...(isHeld ? held : []), ...(isSlow ? slow : [])] });
  };
  return (
    <Section title="Trouble">
      <Failing label="Device information fails" service="device" />
      <Failing label="Content reads fail" service="sqlite" />
      <div className="buttons">
        <Button onPress={() => phone.fail('uncaughtError')}>Uncaught error</Button>
        <Button onPress={() => phone.fail('fatalError')}>Fatal error</Button>
      </div>
      {switches && (
        <>
          <Switch
            label="New content comes slowly"
            isOn={isOn(slow)}
            onChange={it => choose(isOn(held), it)}
          />
          <Switch
            label="A message in each page is broken"
            isOn={switches.messages === 'brokenRecord'}
            onChange={isBroken => change({ messages: isBroken ? 'brokenRecord' : null })}
          />
          <Switch label="Hold answers" isOn={isOn(held)} onChange={it => choose(it, isOn(slow))} />
          <div className="buttons">
            <Button onPress={release}>Release</Button>
            <Button onPress={() => change({ messages: 'cacheInvalid' })}>Outdate all messages</Button>
          </div>
        </>
      )}
    </Section>
  );
}

function Failing({ label, service }: { label: string; service: string }) {
  const { phone, state } = usePhone();
  const others = state.refused.filter(it => it !== service);
  return (
    <Switch
      label={label}
      isOn={state.refused.includes(service)}
      onChange={isFailing => phone.answer({ refused: isFailing ? [...others, service] : others })}
    />
  );
}
