// The placeholder for an area's screens until they are built: it lists who is signed in.
import { useModuleExecute } from '@/hmt/core/entities/useModuleExecute';
import { useChurchMeta } from '@/hmt/core/records/churchMeta';
import {
  useCurrentUser,
  useCurrentUserFamilyId,
  useCurrentUserFamilyMembers,
} from '@/hmt/core/records/currentUser';
import { familyModule } from '@/hmt/core/records/familyModule';
import { ModuleHeader } from '@/hmt/kit/header/ModuleHeader';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { ScreenScrollView } from '@/hmt/kit/primitives/ScreenScrollView';
import { SignInRequiredView } from '@/hmt/kit/shell/SignInRequiredView';

declare module '@/hmt/kit/navigation/routes' {
  interface ModuleRoutes {
    ModulePlaceholder: undefined;
  }
}

export const PlaceholderScreen = () => (
  <SignInRequiredView text="To see this, you must have a profile.">
    <ModuleHeader />
    <SignedInUser />
  </SignInRequiredView>
);

function SignedInUser() {
  const user = useCurrentUser();
  const campus = useChurchMeta('campuses').find(({ id }) => id === user?.campusId);
  useModuleExecute(familyModule.get, { id: useCurrentUserFamilyId() ?? 0 });
  const family = useCurrentUserFamilyMembers();
  return (
    <ScreenScrollView>
      <KitText padding type="text6">
        {user?.name}
      </KitText>
      <KitText paddingHorizontal>{campus?.label}</KitText>
      {family.map(({ id, name }) => (
        <KitText key={id} paddingHorizontal paddingTop="sm">
          {name}
        </KitText>
      ))}
    </ScreenScrollView>
  );
}
