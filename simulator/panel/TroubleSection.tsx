// Panel section that injects failures.

import type { CallRule } from '@/server/world';
import { usePhone } from '@/simulator/usePhone';
import { useSwitches } from '@/simulator/useSwitches';
import { Button, Section, Switch } from './controls';

/**
 * Holds the answers under these four paths; one switch adds or removes them together. The paths
 * differ from those in callTroubles, which lets both kinds of switch work side by side.
 */
const held: CallRule[] = [
  { path: '/mobile', hold: true },
  { path: '/identity', hold: true },
  { path: '/graphql', hold: true },
  { path: '/hmt', hold: true },
];

/** The switches that add call rules, by label. No two share a path. */
const callTroubles: Record<string, CallRule[]> = {
  // A usual church is there after ten seconds.
  'New content comes slowly': [{ path: '/content', rate: 120_000 }],
  'Media files fail': [{ path: '/media', status: 500 }],
  'Uploads are refused': [
    {
      method: 'PUT',
      path: '/storage',
      status: 403,
      body: '<Error><Code>AccessDenied</Code><Message>Access Denied</Message></Error>',
    },
  ],
  'Streaming service fails': [
    { path: '/hosted/webevents.tovik.example', status: 500 },
    { path: '/hosted/media-metadata.tovik.example', status: 500 },
  ],
};

/**
 * The failures of the phone itself are at hand at once, but the server's switches show only when
 * useSwitches has them. The broken message and the outdated messages share one setting, so
 * choosing one replaces the other.
 */
export function TroubleSection() {
  const { phone } = usePhone();
  const { switches, change, release } = useSwitches();

  // Derives the switch from the server's list of rules instead of keeping a state of its own.
  // Rules are recognised by path alone, which is why no two troubles may share one.
  function renderCallSwitch(label: string, rules: CallRule[]) {
    const calls = switches?.calls ?? [];
    // What is left without this switch's paths. With three calls, of which two belong to the
    // streaming service, one is left, and 3 - 1 equals its two rules: on. If only one of its rules
    // were there, the switch would read as off, and turning it on would replace that rule rather
    // than double it.
    const others = calls.filter(call => !rules.some(rule => rule.path === call.path));
    return (
      <Switch
        key={label}
        label={label}
        isOn={calls.length - others.length === rules.length}
        onChange={isOn => change({ calls: isOn ? [...others, ...rules] : others })}
      />
    );
  }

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
          {Object.entries(callTroubles).map(([label, rules]) => renderCallSwitch(label, rules))}
          <Switch
            label="A message in each page is broken"
            isOn={switches.messages === 'brokenRecord'}
            onChange={isBroken => change({ messages: isBroken ? 'brokenRecord' : null })}
          />
          <Switch
            label="Answers are refused"
            isOn={switches.areAnswersRefused}
            onChange={areAnswersRefused => change({ areAnswersRefused })}
          />
          {renderCallSwitch('Hold answers', held)}
          <div className="buttons">
            <Button onPress={release}>Release</Button>
            <Button onPress={() => change({ messages: 'cacheInvalid' })}>Outdate all messages</Button>
          </div>
        </>
      )}
    </Section>
  );
}

/**
 * Makes a service of the phone fail by putting its name on the list of refused ones, the same list
 * that the switches for allowed services edit.
 */
function Failing({ label, service }: { label: string; service: string }) {
  const { phone, state } = usePhone();
  // The service is taken out first and added again only if it is to fail, so it can't be listed
  // twice and the other refusals are kept.
  const others = state.refused.filter(it => it !== service);
  return (
    <Switch
      label={label}
      isOn={state.refused.includes(service)}
      onChange={isFailing => phone.answer({ refused: isFailing ? [...others, service] : others })}
    />
  );
}
