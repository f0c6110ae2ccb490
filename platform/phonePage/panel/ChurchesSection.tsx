import { churches } from '../churches';
import { Section } from './controls';

export function ChurchesSection() {
  return (
    <Section title="Churches" hint="All that a church offers, on one page in a new tab.">
      <ul className="facts">
        {churches.map(({ keyword, name, about }) => (
          <li key={keyword}>
            <a href={`/demo/churches/${keyword}`} target="_blank" rel="noreferrer">
              {name}
            </a>
            <span>{about}</span>
          </li>
        ))}
      </ul>
    </Section>
  );
}
