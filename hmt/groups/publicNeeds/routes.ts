// The routes of the public-needs stack.
import type { ModuleRouteName } from '@/hmt/kit/navigation/routes';

export const PublicNeedRoute = {
  PublicNeeds: 'PublicNeeds',
  PublicNeed: 'PublicNeed',
  ReviewSelectedItems: 'ReviewSelectedItems',
  PublicNeedDetails: 'PublicNeedDetails',
  PublicNeedSuccess: 'PublicNeedSuccess',
  UpcomingNeeds: 'UpcomingNeeds',
} as const satisfies Record<string, ModuleRouteName>;

declare module '@/hmt/kit/navigation/routes' {
  interface ModuleRoutes {
    PublicNeeds: undefined;
    PublicNeed: { publicNeedId: number };
    ReviewSelectedItems: undefined;
    PublicNeedDetails: {
      publicNeedId: number;
      /** Shows only the items that the user has taken. */
      isIndividualPublicNeed?: boolean;
    };
    PublicNeedSuccess: undefined;
    UpcomingNeeds: undefined;
  }
}
