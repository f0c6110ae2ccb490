import { ScrollView, StyleSheet } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { ProfileAvatarButton } from '@/app/profile/button/ProfileAvatarButton';
import { action } from '@/catalogue/engine/action';
import { number } from '@/catalogue/engine/knobs';
import { CustomColors } from '@/catalogue/support/CustomColors';

export const ProfileAvatarButtonStory = () => (
  <ScrollView contentContainerStyle={styles.content}>
    <ProfileAvatarButton
      onPress={action('onPress')}
      tintColor={CustomColors.TENANT_GREEN}
      backgroundColor={Colors.RED}
      badgeCount={number('badgeCount', 0)}
    />
  </ScrollView>
);

const styles = StyleSheet.create({ content: { alignItems: 'flex-end' } });
