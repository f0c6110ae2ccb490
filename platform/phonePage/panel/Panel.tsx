// The host's side of the phone: what happens to the running app, then what kind of phone it is.
// Each section is a file of its own; a new one is added here.
import { usePhone } from '../usePhone';
import { AskedSection } from './AskedSection';
import { ChurchesSection } from './ChurchesSection';
import { FlagsSection } from './FlagsSection';
import { LinksSection } from './LinksSection';
import { MessagesSection } from './MessagesSection';
import { NowSection } from './NowSection';
import { OwnerSection } from './OwnerSection';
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
        <div>
          <NowSection />
          <OwnerSection />
          <LinksSection />
          <MessagesSection />
          <ChurchesSection />
        </div>
        <div>
          <PhoneSection />
          <FlagsSection />
          <ServicesSection />
          <AskedSection />
        </div>
      </div>
    </aside>
  );
}
