// How answers look, as a badge and as a button.
import { EventAttendeeStatus } from '@/hmt/core/apiTypes/events';
import type { ButtonColor } from '@/hmt/kit/buttons/buttonColors';
import type { IconName } from '@/hmt/kit/primitives/KitIcon';

const { Requesting, Going, NotResponded, NotGoing, Maybe } = EventAttendeeStatus;

interface Badge {
  name: IconName;
  variant: 'green' | 'yellow' | 'red' | 'grey';
}

/** The badges on a guest's picture. Whoever asks to take part has none. */
export const statusBadges: Partial<Record<EventAttendeeStatus, Badge>> = {
  [Going]: { name: 'Check', variant: 'green' },
  [Maybe]: { name: 'Question', variant: 'yellow' },
  [NotGoing]: { name: 'Close', variant: 'red' },
  [NotResponded]: { name: 'More', variant: 'grey' },
};

interface ButtonLook {
  color: ButtonColor;
  icon: IconName;
  iconVariant: 'greenDark' | 'yellowDark' | 'redDark';
  label: string;
}

/** The looks of the button with the user's own answer. */
export const statusButtons: Record<EventAttendeeStatus, ButtonLook> = {
  [Going]: { color: 'green', icon: 'Check', iconVariant: 'greenDark', label: 'GOING' },
  [Maybe]: { color: 'yellow', icon: 'Question', iconVariant: 'yellowDark', label: 'MAYBE' },
  [NotGoing]: { color: 'red', icon: 'Close', iconVariant: 'redDark', label: 'NOT GOING' },
  [NotResponded]: { color: 'yellow', icon: 'Pending', iconVariant: 'yellowDark', label: 'INVITED' },
  [Requesting]: { color: 'yellow', icon: 'Pending', iconVariant: 'yellowDark', label: 'REQUESTING' },
};

/** The answers that a person can give. */
export const answers = [
  { text: 'going', color: 'green', value: Going },
  { text: 'maybe', color: 'yellow', value: Maybe },
  { text: 'not going', color: 'red', value: NotGoing },
] as const;
