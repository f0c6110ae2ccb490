import type { StackScreenProps } from '@react-navigation/stack';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { activateTenant } from '@/app/lifecycle/switching/changeChurch';
import { getAllCampusesSorted, getMatchedCampus } from '@/app/tenant/campus';
import { FingerprintStatus } from '@/app/tenant/names';
import { getFingerprintStatus, getMatchedTenant } from '@/app/tenant/tenant';
import { ConfirmChurch } from './ConfirmChurch';
import type { FinderRoutes } from './FinderStack';
import { selectCampus } from './findChurch';

export function ConfirmScreen({ navigation, route }: StackScreenProps<FinderRoutes, 'ConfirmScreen'>) {
  const dispatch = useAppDispatch();
  const fingerprintStatus = useAppSelector(getFingerprintStatus);
  const connectToAnotherChurch = () => {
    if (fingerprintStatus === FingerprintStatus.MATCHED) {
      navigation.push('KeywordScreen');
      return;
    }
    navigation.goBack();
    route.params?.onConnectToAnotherCampus?.();
  };
  return (
    <ConfirmChurch
      fingerprintStatus={fingerprintStatus}
      matchedTenant={useAppSelector(getMatchedTenant)}
      campuses={useAppSelector(getAllCampusesSorted)}
      selectedCampus={useAppSelector(getMatchedCampus)}
      selectCampus={campus => dispatch(selectCampus(campus))}
      activateTenant={() => dispatch(activateTenant())}
      connectToAnotherChurch={connectToAnotherChurch}
      navigation={navigation}
    />
  );
}
