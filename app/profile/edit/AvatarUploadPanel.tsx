// The editor's panel for the profile picture.
import { Avatar } from '@/app/design/basics/Avatar';
import { useTheme } from '@/app/design/theme/useTheme';
import { UploadPanel, type UploadPanelProps } from './UploadPanel';

interface Props extends UploadPanelProps {
  imageUri?: string;
}

export function AvatarUploadPanel({ imageUri, ...panel }: Props) {
  const { primary } = useTheme().themeColors;
  return (
    <UploadPanel {...panel}>
      <Avatar size={130} imageUri={imageUri} backgroundColor={primary.background} />
    </UploadPanel>
  );
}
