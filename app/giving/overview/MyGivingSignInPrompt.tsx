import { MyGivingPlaceholder } from './MyGivingPlaceholder';

interface Props {
  onSignIn(): void;
  appPrimaryColor: string;
}

export const MyGivingSignInPrompt = ({ onSignIn, appPrimaryColor }: Props) => (
  <MyGivingPlaceholder
    subtitle="Sign in or Register to view your giving transactions details"
    appPrimaryColor={appPrimaryColor}
    button={{ label: 'SIGN IN OR REGISTER', onPress: onSignIn }}
  />
);
