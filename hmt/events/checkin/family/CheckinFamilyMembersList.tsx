// Everybody whom the user can check in.

import { useCurrentUserFamily } from '@/hmt/core/records/currentUser';
import { SectionHeader } from '@/hmt/kit/lists/SectionHeader';
import { useModal } from '@/hmt/kit/modal/useModal';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { CheckinEventChooserModal } from './CheckinEventChooserModal';
import { CheckinFamilyMemberCell } from './CheckinFamilyMemberCell';

export function CheckinFamilyMembersList() {
  const { members = [], authorizedIndividuals = [] } = useCurrentUserFamily() ?? {};
  const { render, open } = useModal(CheckinEventChooserModal);
  const choose = useStableCallback((individualId: number) => void open({ individualId }));
  return (
    <>
      <KitText accessibilityRole="header" align="center" padding type="text6">
        Who Would You Like To Check-In?
      </KitText>
      <People ids={members} onPress={choose} />
      {authorizedIndividuals.length > 0 && (
        <>
          <SectionHeader marginTop="sm" title="Others You're Authorized To Check-In" />
          <People ids={authorizedIndividuals} onPress={choose} />
        </>
      )}
      {render()}
    </>
  );
}

const People = ({ ids, onPress }: { ids: number[]; onPress(individualId: number): void }) => (
  <Box paddingHorizontal="sm" style={{ gap: 8 }}>
    {ids.map(id => (
      <CheckinFamilyMemberCell individualId={id} key={id} onPress={onPress} />
    ))}
  </Box>
);
