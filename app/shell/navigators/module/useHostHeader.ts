import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import type { ScreenNavigation } from '@/app/navigation/routes';

/** Shows the app's own header over the module's place, with its way back, while the calling component is mounted. */
export function useHostHeader(): void {
  const navigation = useNavigation<ScreenNavigation>();
  useLayoutEffect(() => {
    navigation.setOptions({ headerShown: true });
    return () => navigation.setOptions({ headerShown: false });
  }, [navigation]);
}
