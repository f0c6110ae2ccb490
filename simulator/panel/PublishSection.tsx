/*
 * Publishes a version of the content for one church through the server's switches. The church is
 * picked first and kept only here; the version shown and changed belongs to its keyword.
 */
import { useState } from 'react';
import { churches } from '@/simulator/churches';
import { useSwitches } from '@/simulator/useSwitches';
import { Choice, Pick, Section } from './controls';

const versions = [
  ['1', '1, as ever'],
  ['2', '2, new'],
  ['3', '3, broken'],
] as const;

export function PublishSection() {
  const { switches, change } = useSwitches();
  const [keyword, setKeyword] = useState(churches[0]!.keyword);
  // Nothing shows until the switches are there. Later, a change spreads the published versions of
  // the other churches, and a church without an entry shows as version '1'.
  if (!switches) return null;
  return (
    <Section title="New content" hint="The app looks for it when it comes back to the foreground.">
      <Pick
        label="Church that publishes"
        value={keyword}
        options={churches.map(church => [church.keyword, church.keyword])}
        onChange={setKeyword}
      />
      <Choice
        label="Publish version"
        value={switches.published[keyword] ?? '1'}
        options={versions}
        onChange={version => change({ published: { ...switches.published, [keyword]: version } })}
      />
    </Section>
  );
}
