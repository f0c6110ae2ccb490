import { Analytics } from '@/app/core/analytics/analytics';
import { getOlsonTimezone } from '@/app/core/store/getOlsonTimezone';
import { getNetworkStatus } from '@/app/core/store/global';
import { useAppSelector } from '@/app/core/store/hooks';
import type { ScreenProps } from '@/app/navigation/routes';
import { useMount } from '@/lib/hooks/useMount';
import { Details } from './Details';

/** Shows a gift as the list had it, without asking the server. */
export function TransactionDetailsContainer({ route }: ScreenProps<'TransactionDetails'>) {
  const { transaction, source } = route.params;
  useMount(() => Analytics.saveEvent({ event: 'ViewSingleTransaction', attributes: { Source: source } }));
  return (
    <Details
      transaction={transaction}
      olsonTimezone={useAppSelector(getOlsonTimezone)}
      hasInternetConnection={!!useAppSelector(getNetworkStatus)}
    />
  );
}
