// What each member of the family prefers: when and in which positions they serve.
import { useState } from 'react';
import { useModuleExecute } from '@/hmt/core/entities/useModuleExecute';
import {
  useCurrentUserFamily,
  useCurrentUserFamilyId,
  useCurrentUserId,
} from '@/hmt/core/records/currentUser';
import { familyModule } from '@/hmt/core/records/familyModule';
import { UnloadedScreen } from '@/hmt/kit/gate/UnloadedScreen';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { FixedActionButton } from '@/hmt/kit/lists/FixedActionButton';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { Box } from '@/hmt/kit/primitives/Box';
import { ServingRoute } from '@/hmt/serving/routes';
import { FamilyMemberTab } from './FamilyMemberTab';
import { ServingPositionsList } from './ServingPositionsList';
import { ServingPreferencesSection } from './ServingPreferencesSection';
import { TabPager } from './TabPager';

const title = 'Settings';

export function ServingPreferencesScreen() {
  const familyId = useCurrentUserFamilyId();
  const userId = useCurrentUserId();
  return familyId ? <FamilyPreferences familyId={familyId} /> : <Preferences members={[userId]} />;
}

function FamilyPreferences({ familyId }: { familyId: number }) {
  const [{ status }, load] = useModuleExecute(familyModule.get, { id: familyId });
  const members = useCurrentUserFamily()?.members;
  return members?.length ? (
    <Preferences members={members} />
  ) : (
    <UnloadedScreen onRetry={load} status={status} title={title} />
  );
}

function Preferences({ members }: { members: readonly number[] }) {
  const [index, setIndex] = useState(0);
  const addBlockoutDate = useRoute(ServingRoute.BlockoutDate, { individualId: members[index] });
  const pages = members.map(id => (
    <ServingPositionsList
      header={<ServingPreferencesSection individualId={id} />}
      individualId={id}
      key={id}
    />
  ));
  return (
    <>
      <ScreenHeader title={title} />
      <Box flex>
        {pages.length === 1 ? (
          pages
        ) : (
          <TabPager
            onChangeTab={setIndex}
            renderTab={(tab, isActive) => (
              <FamilyMemberTab individualId={members[tab] ?? 0} isActive={isActive} />
            )}
            testID="servingPreferencesTabs"
          >
            {pages}
          </TabPager>
        )}
      </Box>
      <FixedActionButton onPress={addBlockoutDate} text="Add Blockout Date" />
    </>
  );
}
