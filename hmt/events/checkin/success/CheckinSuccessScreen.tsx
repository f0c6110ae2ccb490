// Who is checked in today.
import { checkinAnalytics } from '@/hmt/core/analytics';
import { Color } from '@/hmt/core/host/colors';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import { getIsInstantCheckin } from '@/hmt/events/checkin/checkinIndividualEventModule';
import { checkinConfigActions, checkinConfigSelectors } from '@/hmt/events/checkin/checkinState';
import { useCheckinEventsSections } from '@/hmt/events/checkin/family/checkinSections';
import { familyCheckedInEventsSelector } from '@/hmt/events/checkin/familyEvents';
import { CheckinRoute } from '@/hmt/events/checkin/routes';
import { SignedInScreen } from '@/hmt/events/checkin/SignedInScreen';
import { useReloadOnReturn } from '@/hmt/events/checkin/useReloadOnReturn';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { FixedActionButton } from '@/hmt/kit/lists/FixedActionButton';
import { SectionList } from '@/hmt/kit/lists/SectionList';
import { useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { CheckedInEventCell } from './CheckedInEventCell';

export function CheckinSuccessScreen() {
  const isPlainList = useNavigationParam('showCurrentlyCheckedIn', false);
  const status = useModuleSelector(checkinConfigSelectors.getKey('status'));
  const choices = useModuleSelector(familyCheckedInEventsSelector);
  const sections = useCheckinEventsSections(choices);
  useReloadOnReturn();
  return (
    <SignedInScreen>
      <ScreenHeader title={isPlainList ? 'Currently Checked-In' : 'Check-In'} />
      <SectionList
        cellComponent={CheckedInEventCell}
        renderHeader={isPlainList ? null : <Success hasLabels={!choices.every(getIsInstantCheckin)} />}
        sections={sections}
        status={status}
        variant="elevated"
      />
      {!isPlainList && <NewCheckinButton />}
    </SignedInScreen>
  );
}

const Success = ({ hasLabels }: { hasLabels: boolean }) => (
  <Box alignItems="center" padding="lg">
    <Box backgroundColor={Color.primaryBackground} center circularDiameter={88}>
      <IconButton diameter={64} name="Check" />
    </Box>
    <KitText accessibilityRole="header" align="center" marginTop type="text3">
      Success!
    </KitText>
    <KitText align="center" color={Color.secondaryText} marginTop="sm" type="text9">
      {`You’re checked in.${hasLabels ? ' Please pick up your labels.' : ''}`}
    </KitText>
  </Box>
);

function NewCheckinButton() {
  const dispatch = useModuleDispatch();
  const openFamily = useRoute(CheckinRoute.FamilyMembers, undefined, 'replace');
  const start = () => {
    checkinAnalytics.sendEvent('NewPrecheckFromCheckinStarted');
    dispatch(checkinConfigActions.mergeConfig({ overrideNavigation: true }));
    void openFamily();
  };
  return <FixedActionButton onPress={start} text="create new check-in" />;
}
