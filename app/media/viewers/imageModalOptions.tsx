// The image modal's header: a white close button on the same dark layer as the picture.
import type { StackNavigationOptions } from '@react-navigation/stack';
import { BackButton, BackButtonType } from '@/app/design/buttons/BackButton';
import { Colors } from '@/app/design/tokens/colors';
import { flat, type OptionsFor } from '@/app/navigation/headers/headerOptions';

export const createImageModalOptions = ({
  navigation,
}: Pick<OptionsFor, 'navigation'>): StackNavigationOptions => ({
  headerShown: true,
  title: '',
  headerStyle: { backgroundColor: Colors.BLACK_ALPHA_80, ...flat },
  headerLeft: () => (
    <BackButton type={BackButtonType.CLOSE} tintColor={Colors.WHITE} navigation={navigation} />
  ),
});
