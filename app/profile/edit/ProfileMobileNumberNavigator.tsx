// The change of mobile number: the first two sign-in screens, which act as such for a signed-in user.
import { createStackNavigator } from '@react-navigation/stack';
import { BackButton, BackButtonType } from '@/app/design/buttons/BackButton';
import { combineOptions } from '@/app/navigation/headers/headerOptions';
import { MobileNumberScreen } from '@/app/profile/signIn/MobileNumberScreen';
import { SecurityCodeScreen } from '@/app/profile/signIn/SecurityCodeScreen';
import { keyboard } from '@/platform/keyboard';
import { useEditorStack } from './useEditorStack';

const Stack = createStackNavigator();

export const ProfileMobileNumberNavigator = () => (
  <Stack.Navigator
    screenOptions={combineOptions(useEditorStack(), ({ navigation }) => ({
      headerLeft: () => (
        <BackButton
          type={BackButtonType.CLOSE}
          onPress={() => {
            keyboard.dismiss();
            navigation.goBack();
          }}
        />
      ),
    }))}
  >
    <Stack.Screen name="MobileNumber" component={MobileNumberScreen} options={{ title: 'Mobile number' }} />
    <Stack.Screen name="SecurityCode" component={SecurityCodeScreen} options={{ title: 'Security code' }} />
  </Stack.Navigator>
);
