import { useState } from 'react';
import { churches } from '../churches';
import { useSwitches } from '../useSwitches';
import { Choice, Pick, Section } from './controls';

const versions = [
  ['1', '1, as ever'],
  ['2', '2, new'],
  ['3', '3, broken'],
] as const;

export function ChurchesSection() {
  const { switches, change } = useSwitches();
  const [keyword, setKeyword] = useState(churches[0]!.keyword);
  return (
    <Section title="Churches" hint="All that a church offers, on one page in a new tab.">
      <ul className="facts">
        {churches.map(church => (
          <li key={church.keyword}>
            <a href={`/demo/churches/${church.keyword}`} target="_blank" rel="noreferrer">
              {church.name}
            </a>
            <span>{church.about}</span>
          </li>
        ))}
      </ul>
      {switches && (
        <>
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
        </>
      )}
    </Section>
  );
}
