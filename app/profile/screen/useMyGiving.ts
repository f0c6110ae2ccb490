// Connects the profile's MY GIVING tab to the store.
import { Analytics } from '@/app/core/analytics/analytics';
import { getOlsonTimezone } from '@/app/core/store/getOlsonTimezone';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { getApplicationGivingLink } from '@/app/design/church/settingsSlice';
import { navigateToGivingLink } from '@/app/giving/givingLink';
import type { MyGivingProps } from '@/app/giving/overview/MyGiving';
import { pickYears } from '@/app/giving/overview/yearlyTotals';
import { useThrottled } from '@/app/navigation/headers/useThrottled';
import type { ScreenNavigation } from '@/app/navigation/routes';
import { ProfileCreationSource } from '@/app/profile/names';
import { setCreateProfileSource } from '@/app/profile/user';
import { getCampusGivingLink } from '@/app/tenant/campus';
import type { ProfileData } from './SignedInProfileData';

/**
 * Builds the tab's props from the giving data the screen hands in, the store and the navigation;
 * the props omitted here are left to the caller. Until there is giving data, `unknown` takes its
 * place with `loading` set, so that its zero totals aren't taken for an answer. Giving and signing
 * in go through the store, while the other actions only navigate.
 */
export type MyGivingTabProps = Omit<
  MyGivingProps,
  'signedIn' | 'appPrimaryColor' | 'offline' | 'showCue' | 'cueAnchorRef'
>;

/** Until the first answer. */
const unknown = {
  transactions: [],
  yearlyGivingTotals: pickYears([], 0),
  unreadGivingStatementsCount: 0,
  hasGivingStatements: false,
  loading: true,
  error: false,
};

export function useMyGiving(
  navigation: ScreenNavigation,
  data: ProfileData | undefined,
  openSignIn: () => void,
): MyGivingTabProps {
  const dispatch = useAppDispatch();
  const campusLink = useAppSelector(getCampusGivingLink);
  const churchLink = useAppSelector(getApplicationGivingLink);
  // `||` rather than `??`, so an empty campus link also falls back to the church's. With neither,
  // `hasGivingLink` is false and `onGive` does nothing.
  const givingLink = campusLink || churchLink;
  const onGive = useThrottled<Parameters<MyGivingProps['onGive']>>(({ source }) => {
    if (!givingLink) return;
    dispatch(navigateToGivingLink({ giving_link: givingLink, clickOrigin: 'ProfileMyGiving', source }));
  });
  // The giving data is taken whole or replaced whole by `unknown`, never mixed field by field. The
  // selector hook inside the literal is fine because it runs on every render.
  return {
    ...(data?.myGiving ?? unknown),
    isGivingStatementsSupported: data?.isGivingStatementsSupported ?? false,
    olsonTimezone: useAppSelector(getOlsonTimezone),
    hasGivingLink: !!givingLink,
    onGive,
    // The source is stored before the sign-in opens, so it is already there when the flow starts.
    onSignIn() {
      Analytics.saveEvent({ event: 'MyGivingSignIn' });
      dispatch(setCreateProfileSource(ProfileCreationSource.PROFILE_MY_GIVING_LOGIN_SUCCESS));
      openSignIn();
    },
    onNavigateToAllTransactions: () => navigation.navigate('AllTransactions'),
    onNavigateToTransactionDetails: params => navigation.navigate('TransactionDetails', params),
    onNavigateToGSListScreen: () => navigation.navigate('GivingStatementsContainer'),
  };
}
