import type { ContainerProps } from '@/app/navigation/containerProps';
import { getIsMultiTenant } from '@/app/shell/global';
import { useAppSelector } from '@/app/shell/hooks';
import { CampusSelectorScreen } from '@/app/tenant/CampusSelectorScreen';
import { MultiTenantCampusContainer } from './MultiTenantCampusContainer';

export default function SelectCampusContainer(container: ContainerProps) {
  const isMultiTenant = useAppSelector(getIsMultiTenant);
  return isMultiTenant ? (
    <MultiTenantCampusContainer {...container} />
  ) : (
    <CampusSelectorScreen navigation={container.navigation} />
  );
}
