// What the groups of a campus ask the whole church for.
import { publicNeedsAnalytics } from '@/hmt/core/analytics';
import { useModuleExecute } from '@/hmt/core/entities/useModuleExecute';
import { Color } from '@/hmt/core/host/colors';
import { getChurchMeta } from '@/hmt/core/records/churchMeta';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import { EmptyState } from '@/hmt/kit/buttons/EmptyState';
import { useDelayRender } from '@/hmt/kit/feedback/useDelayRender';
import { ModuleHeader } from '@/hmt/kit/header/ModuleHeader';
import { List } from '@/hmt/kit/lists/List';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { CampusPickerPill } from '@/hmt/kit/pickers/CampusPickerPill';
import { Pill } from '@/hmt/kit/pickers/Pill';
import { PillBar } from '@/hmt/kit/press/PillBar';
import { Fade } from '@/hmt/kit/primitives/Fade';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { ActionBarType, useSetActionBarType } from './ActionBarContext';
import { PublicNeedCell } from './PublicNeedCell';
import { publicNeedModule } from './publicNeedModules';
import { publicNeedsCampusActions, publicNeedsCampusSelectors } from './publicNeedsState';
import { PublicNeedRoute } from './routes';
import { useUpcomingNeeds } from './useUpcomingNeeds';

const changeCampus = (campusId: number) => {
  publicNeedsAnalytics.sendEvent('CampusChanged');
  return publicNeedsCampusActions.set(campusId);
};

export function PublicNeedsScreen() {
  const campusId = useModuleSelector(publicNeedsCampusSelectors.getCampusId);
  const [meta, getData] = useModuleExecute(publicNeedModule.getPublicNeeds, { campusId });
  const dispatch = useModuleDispatch();
  const load = (page?: number) => {
    // The choice of a campus may have failed, too.
    void dispatch(getChurchMeta, 'campuses');
    return getData(page);
  };
  const hasNeeds = meta.items.length > 0;
  useSetActionBarType(hasNeeds ? ActionBarType.cart : ActionBarType.hidden);
  return (
    <>
      <ModuleHeader>
        <PillBar>
          <CampusPickerPill campusId={campusId} onChange={useBoundAction(changeCampus)} />
          <UpcomingNeedsPill />
        </PillBar>
      </ModuleHeader>
      <List
        cellComponent={PublicNeedCell}
        getData={load}
        meta={meta}
        renderEmpty={renderEmpty}
        renderHeader={hasNeeds ? <Introduction /> : null}
        variant="elevated"
      />
    </>
  );
}

const renderEmpty = () => (
  <EmptyState
    icon="ChecklistBoxed"
    subtitle="Your church hasn't created any public needs."
    title="Nothing Here Yet"
  />
);

const Introduction = () => (
  <KitText align="center" color={Color.secondaryText} padding type="text9">
    Discover how you can help fulfill needs at church.
  </KitText>
);

function UpcomingNeedsPill() {
  const [{ items }] = useUpcomingNeeds();
  return items.length > 0 && <UpcomingNeedsButton />;
}

function UpcomingNeedsButton() {
  const open = useRoute(PublicNeedRoute.UpcomingNeeds);
  return (
    // It fades in, since the others are there already.
    <Fade in={useDelayRender()}>
      <Pill label="View My Upcoming Needs" onPress={open} />
    </Fade>
  );
}
