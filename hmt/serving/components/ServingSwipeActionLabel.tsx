import { Color } from '@/hmt/core/host/colors';
import { StatusIcon } from '@/hmt/kit/controls/StatusIcon';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';

interface Props {
  type: 'accept' | 'decline';
  /** In place of "Accept" or "Decline". */
  text?: string;
}

const looks = {
  accept: { icon: 'Check', color: Color.greenDark300, text: 'Accept' },
  decline: { icon: 'Close2', color: Color.redDark300, text: 'Decline' },
} as const;

/** What a swipe action shows: a round icon above a caption. */
export function ServingSwipeActionLabel({ type, text }: Props) {
  const look = looks[type];
  return (
    <Box center>
      <StatusIcon
        backgroundColor={look.color}
        borderWidth={0}
        diameter={28}
        fill={Color.white}
        name={look.icon}
      />
      <KitText color={look.color} marginTop="xs" type="text12">
        {text ?? look.text}
      </KitText>
    </Box>
  );
}
