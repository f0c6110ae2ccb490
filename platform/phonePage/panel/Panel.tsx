// The host's side of the phone. Each section is a file of its own; a new one is added here.
import { usePhone } from '../usePhone';
import { AskedSection } from './AskedSection';
import { ChurchesSection } from './ChurchesSection';
import { FlagsSection } from './FlagsSection';
import { LinksSection } from './LinksSection';
import { MessagesSection } from './MessagesSection';
import { NowSection } from './NowSection';
import { PhoneSection } from './PhoneSection';
import { ServicesSection } from './ServicesSection';

export function Panel() {
  const { page } = usePhone();
  return (
    <aside className="panel" aria-label="Host panel">
      <p role="alert" className="problem">
        {page.problem}
      </p>
      <div className="sections">
        <NowSection />
        <LinksSection />
        <MessagesSection />
        <PhoneSection />
        <FlagsSection />
        <ServicesSection />
        <ChurchesSection />
        <AskedSection />
      </div>
    </aside>
  );
}
