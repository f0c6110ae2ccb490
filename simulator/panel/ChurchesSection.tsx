// Panel section with the demo churches and their keywords.
import { churches } from '@/simulator/churches';
import { Section } from './controls';

export function ChurchesSection() {
  return (
    <Section title="Churches" hint="A name opens all that the church offers, on one page.">
      <ul className="churches">
        {churches.map(({ keyword, name, about }) => (
          <li key={keyword}>
            <img src={`/pictures/${keyword}/icon.png`} alt="" />
            <span>
              <a href={`/demo/churches/${keyword}`} target="_blank" rel="noreferrer">
                {name}
              </a>
              <small>{about}</small>
            </span>
            <kbd>{keyword}</kbd>
          </li>
        ))}
      </ul>
    </Section>
  );
}
