// The signed-in individual, as selectors and hooks. "Logged in" means that the module's sign-in has found one, which
// takes longer than the host's sign-in.
import { createSelector } from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';
import { appAuthSelectors } from '@/hmt/core/auth/appAuth';
import { appConfigSelectors } from '@/hmt/core/store/appConfig';
import { useModuleSelector } from '@/hmt/core/store/context';
import type { ModuleState } from '@/hmt/core/store/state';
import { memoizeByKey } from '@/lib/memoizeByKey';
import { familyModule } from './familyModule';
import { individualModule } from './individualModule';

/** 0 when nobody is signed in. */
export const currentUserIdSelector = appConfigSelectors.getKey('currentUserId');

export const isLoggedInSelector = (state: ModuleState): boolean => currentUserIdSelector(state) !== 0;

export const currentUserSelector = (state: ModuleState) =>
  individualModule.entitySelector(currentUserIdSelector(state))(state);

export const currentUserCampusIdSelector = (state: ModuleState): number =>
  currentUserSelector(state)?.campusId ?? 0;

export const currentUserFamilyIdSelector = (state: ModuleState): number | null =>
  currentUserSelector(state)?.familyId ?? null;

export const currentUserFamilySelector = (state: ModuleState) =>
  familyModule.entitySelector(currentUserFamilyIdSelector(state))(state);

const familyMembers = memoizeByKey((includeAuthorized: boolean) =>
  createSelector(
    [currentUserFamilySelector, individualModule.rawEntitiesSelector],
    (family, individuals) => {
      const { members = [], authorizedIndividuals = [] } = family ?? {};
      const ids = new Set([...members, ...(includeAuthorized ? authorizedIndividuals : [])]);
      return [...ids].flatMap(id => individuals?.[id] ?? []);
    },
    { memoizeOptions: { resultEqualityCheck: shallowEqual } },
  ),
);

/** The stored people of the user's family. With `includeAuthorized`, also the others who may fetch the children. */
export const currentUserFamilyMembersSelector = (includeAuthorized = false) =>
  familyMembers(includeAuthorized);

export const useCurrentUserId = () => useModuleSelector(currentUserIdSelector);
export const useIsLoggedIn = () => useModuleSelector(isLoggedInSelector);
export const useIsProfileSyncing = () => useModuleSelector(appAuthSelectors.get('isProfileSyncing'));
export const useCurrentUser = () => useModuleSelector(currentUserSelector);
export const useCurrentUserCampusId = () => useModuleSelector(currentUserCampusIdSelector);
export const useCurrentUserFamilyId = () => useModuleSelector(currentUserFamilyIdSelector);
export const useCurrentUserFamily = () => useModuleSelector(currentUserFamilySelector);
export const useCurrentUserFamilyMembers = (includeAuthorized = false) =>
  useModuleSelector(currentUserFamilyMembersSelector(includeAuthorized));
