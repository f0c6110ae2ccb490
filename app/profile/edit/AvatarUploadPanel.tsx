// The editor's panel for the profile picture.
import { Avatar } from '@/app/design/basics/Avatar';
import { roleOr } from '@/app/design/basics/roleOr';
import { useTheme } from '@/app/design/theme/useTheme';
import { UploadPanel, type UploadPanelProps } from './UploadPanel';

interface Props extends UploadPanelProps {
  appPrimaryColor: string;
  imageUri?: string;
}

export function AvatarUploadPanel({ appPrimaryColor, imageUri, ...panel }: Props) {
  const { primary } = useTheme().themeColors;
  return (
    <UploadPanel {...panel}>
      <Avatar size={130} imageUri={imageUri} backgroundColor={roleOr(primary.background, appPrimaryColor)} />
    </UploadPanel>
  );
}
