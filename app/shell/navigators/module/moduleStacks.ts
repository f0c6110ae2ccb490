// The church-management module's screens, by the type of the container that opens them.
import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import { loadCheckin, loadGroups, loadPublicNeeds, loadServing } from '@/hmt';

export const moduleStacks = {
  hmt_check_in: lazyScreen(loadCheckin),
  hmt_groups: lazyScreen(loadGroups),
  hmt_serving: lazyScreen(loadServing),
  hmt_public_needs: lazyScreen(loadPublicNeeds),
};
