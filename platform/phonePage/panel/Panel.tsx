// The host's side of the phone: what happens to the running app, then what kind of phone it is.
// Each section is a file of its own; a new one is added here.
import { usePhone } from '../usePhone';
import { AskedSection } from './AskedSection';
import { ChurchesSection } from './ChurchesSection';
import { FlagsSection } from './FlagsSection';
import { IdentitySection } from './IdentitySection';
import { LinksSection } from './LinksSection';
import { MediaSection } from './MediaSection';
import { MessagesSection } from './MessagesSection';
import { NowSection } from './NowSection';
import { OwnerSection } from './OwnerSection';
import { PermissionQuestions } from './PermissionQuestions';
import { PhoneSection } from './PhoneSection';
import { PlaceSection } from './PlaceSection';
import { ReportsSection } from './ReportsSection';
import { ServicesSection } from './ServicesSection';
import { TroubleSection } from './TroubleSection';
import { VersionsSection } from './VersionsSection';

export function Panel() {
  const { page } = usePhone();
  return (
    <aside className="panel" aria-label="Host panel">
      <p role="alert" className="problem">
        {page.problem}
      </p>
      <div className="sections">
        <div>
          <PermissionQuestions />
          <NowSection />
          <OwnerSection />
          <PlaceSection />
          <LinksSection />
          <MediaSection />
          <MessagesSection />
          <IdentitySection />
          <ChurchesSection />
          <VersionsSection />
        </div>
        <div>
          <PhoneSection />
          <FlagsSection />
          <ServicesSection />
          <TroubleSection />
          <ReportsSection />
          <AskedSection />
        </div>
      </div>
    </aside>
  );
}
