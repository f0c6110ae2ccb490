// A need for which the user has signed up.
import { memo } from 'react';
import { useModuleSelector } from '@/hmt/core/store/context';
import { Cell } from '@/hmt/kit/cells/Cell';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { pluralize } from '@/lib/pluralize';
import { CheckedIcon } from './PublicNeedCell';
import { individualPublicNeedModule } from './publicNeedModules';
import { PublicNeedRoute } from './routes';

export const SuccessNeedCell = memo(function SuccessNeedCell({ id }: { id: number }) {
  const need = useModuleSelector(individualPublicNeedModule.entitySelector(id));
  const open = useRoute(PublicNeedRoute.PublicNeedDetails, {
    publicNeedId: id,
    isIndividualPublicNeed: true,
  });
  if (!need) return null;
  const { length } = need.items;
  return (
    <Cell
      activeType="opacity"
      leftContent={<CheckedIcon />}
      onPress={open}
      subtext={`${length} Upcoming ${pluralize('Need', length)}`}
      supertext={need.group?.name}
      text={need.name}
    />
  );
});
