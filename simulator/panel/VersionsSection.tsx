// Panel section that sets the app and bundle versions that the server announces.
import { useState } from 'react';
import { useSwitches } from '@/simulator/useSwitches';
import { Button, Field, Section, Switch } from './controls';

/**
 * Shows one form each for the app version and the script bundle, plus a switch for whether the
 * bundle is forced. Each form passes a version, or undefined to withdraw it, to its callback,
 * which turns that into a part of the switches for `change` to send to the demo server.
 */
export function VersionsSection() {
  const { switches, change } = useSwitches();
  const [isForced, setIsForced] = useState(false);
  // The forms mount only once the switches are here, because `Announcement` takes its first text
  // from `announced` at mount.
  if (!switches) return null;
  const { app, bundle } = switches;
  // With no bundle announced, the choice stays in local state and goes out with the next
  // announcement.
  const force = (forced: boolean) => {
    setIsForced(forced);
    if (bundle) change({ bundle: { ...bundle, forced } });
  };
  return (
    <Section title="Versions" hint="The script bundle “missing” can’t be downloaded.">
      <Announcement
        label="App version"
        example="2.0.0"
        announced={app?.version}
        onChange={version => change({ app: version ? { version } : null })}
      />
      <Announcement
        label="Script bundle"
        example="bundle-2"
        announced={bundle?.version}
        onChange={version => change({ bundle: version ? { version, forced: isForced } : null })}
      />
      <Switch label="The bundle starts at once" isOn={bundle?.forced ?? isForced} onChange={force} />
    </Section>
  );
}

interface AnnouncementProps {
  label: string;
  example: string;
  announced?: string;
  onChange(version?: string): void;
}

function Announcement({ label, example, announced, onChange }: AnnouncementProps) {
  const [version, setVersion] = useState(announced ?? example);
  // With "2.0.0" announced, the text " 2.0.0 " matches and submitting withdraws it; "2.1.0" would
  // replace it.
  const isAnnounced = announced === version.trim();
  return (
    <form
      className="inline"
      onSubmit={event => {
        event.preventDefault();
        onChange(isAnnounced ? undefined : version.trim());
      }}
    >
      <Field label={label} value={version} onChange={setVersion} />
      <Button isDisabled={!version.trim()}>{isAnnounced ? 'Take back' : 'Announce'}</Button>
    </form>
  );
}
