import { IconTile } from '@/hmt/kit/controls/IconTile';
import { HeaderIcon } from '@/hmt/kit/header/HeaderIcon';
import type { SomeParams } from '@/hmt/kit/navigation/routes';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { ServingRoute } from '@/hmt/serving/routes';

interface Props extends Omit<SomeParams<'ServingMessageScheduler'>, 'isModal'> {
  /** An icon for a header, or a tile with a label. */
  variant?: 'compact' | 'full';
  testID?: string;
}

const LABEL = 'Message Scheduler';

export function MessageSchedulerButton({ variant = 'compact', testID, ...params }: Props) {
  const open = useRoute(ServingRoute.MessageScheduler, params);
  return variant === 'full' ? (
    <IconTile iconName="EmailFilled" label={LABEL} onPress={open} testID={testID} />
  ) : (
    <HeaderIcon accessibilityLabel={LABEL} name="EmailFilled" onPress={open} testID={testID} />
  );
}
