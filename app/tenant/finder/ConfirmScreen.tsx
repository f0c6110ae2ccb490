import type { StackScreenProps } from '@react-navigation/stack';
import { useAppDispatch, useAppSelector } from '../../shell/hooks';
import { getAllCampusesSorted, getMatchedCampus } from '../campus';
import { activateTenant } from '../changeChurch';
import { selectCampus } from '../findChurch';
import { FingerprintStatus } from '../names';
import { getFingerprintStatus, getMatchedTenant } from '../tenant';
import { ConfirmChurch } from './ConfirmChurch';
import type { FinderRoutes } from './FinderStack';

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
