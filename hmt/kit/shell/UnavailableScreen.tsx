import { EmptyState } from '@/hmt/kit/buttons/EmptyState';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';

/** The placeholder for screens that aren't built yet. */
export const UnavailableScreen = () => (
  <>
    <ScreenHeader />
    <EmptyState icon="Clock" subtitle="This part of the app will come later." title="Not Available Yet" />
  </>
);
