import { getIsMultiTenant } from '@/app/core/store/global';
import { useAppSelector } from '@/app/core/store/hooks';
import type { ContainerProps } from '@/app/navigation/containerProps';
import { CampusSelectorScreen } from './CampusSelectorScreen';
import { MultiTenantCampusContainer } from './MultiTenantCampusContainer';

export function SelectCampusContainer(container: ContainerProps) {
  const isMultiTenant = useAppSelector(getIsMultiTenant);
  return isMultiTenant ? (
    <MultiTenantCampusContainer {...container} />
  ) : (
    <CampusSelectorScreen navigation={container.navigation} />
  );
}
