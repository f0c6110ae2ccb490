import type { ContainerProps } from '../../navigation/containerProps';
import { getIsMultiTenant } from '../../shell/global';
import { useAppSelector } from '../../shell/hooks';
import { CampusSelectorScreen } from '../CampusSelectorScreen';
import { MultiTenantCampusContainer } from './MultiTenantCampusContainer';

export default function SelectCampusContainer(container: ContainerProps) {
  const isMultiTenant = useAppSelector(getIsMultiTenant);
  return isMultiTenant ? (
    <MultiTenantCampusContainer {...container} />
  ) : (
    <CampusSelectorScreen navigation={container.navigation} />
  );
}
