/*
 * Decides which services of the phone refuse, what its attribution says about the installation,
 * and what the user has answered to the camera and notification requests. All of it goes through
 * phone.answer, and the controls read it back from the state.
 */
import type { Attribution } from '@/platform/attribution/types';
import { cameraPermission, notificationPermission } from '@/platform/permissions/names';
import { churches } from '@/simulator/churches';
import { usePhone } from '@/simulator/usePhone';
import { Pick, Section, Switch } from './controls';
import { PermissionChoice } from './PermissionChoice';

const refusable = [
  ['badge', 'Badge on the icon'],
  ['calendar', 'Calendar'],
  ['keepAwake', 'Keeping the screen on'],
  ['appIcon', 'Another icon'],
  ['push', 'Pushes'],
] as const;

/**
 * The keys double as the reason in the attribution and as option values, so they must not equal
 * the id of a church.
 */
const noMatches: Record<string, string> = {
  NoMatch: 'Nothing',
  Timeout: 'No answer in time',
  TooManyCandidates: 'Too many candidates',
};

const origins = [
  ...Object.entries(noMatches),
  ...churches.map(({ id, name, keyword }) => [id, `${name} (${keyword})`] as const),
];

/**
 * Tells both kinds of origin apart by the table above: "Timeout" gives { reason: 'Timeout' },
 * while the id of a church gives an attribution with that tenantId.
 */
const attributionTo = (origin: string): Attribution =>
  origin in noMatches
    ? { reason: origin }
    : { tenantId: origin, fingerprintId: `installed-for-${origin}`, type: 'fingerprint' };

export function ServicesSection() {
  const { phone, state } = usePhone();
  // The state lists what is refused, whereas the switches show what is allowed, so each one reads
  // and writes the list inverted. Entries of other services stay in it, including those that
  // another section adds.
  const { refused, attribution } = state;
  return (
    <Section title="What the phone allows">
      {refusable.map(([service, label]) => (
        <Switch
          key={service}
          label={label}
          isOn={!refused.includes(service)}
          onChange={isAllowed =>
            phone.answer({
              refused: isAllowed ? refused.filter(it => it !== service) : [...refused, service],
            })
          }
        />
      ))}
      <Switch
        label="Asking for pending messages"
        isOn={state.knowsPendingMessages}
        onChange={knowsPendingMessages => phone.answer({ knowsPendingMessages })}
      />
      <Pick
        label="What led to the installation"
        value={attribution.tenantId ?? attribution.reason ?? 'NoMatch'}
        options={origins}
        onChange={origin => phone.answer({ attribution: attributionTo(origin) })}
      />
      <PermissionChoice label="The app may use the camera" name={cameraPermission} />
      <PermissionChoice label="The app may send notifications" name={notificationPermission} />
    </Section>
  );
}
