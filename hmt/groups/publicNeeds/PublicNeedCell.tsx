// A need in the list of public needs.
import { memo } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { useColorSchemeValue } from '@/hmt/core/host/theme';
import { useModuleSelector } from '@/hmt/core/store/context';
import { Cell } from '@/hmt/kit/cells/Cell';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { publicNeedModule } from './publicNeedModules';
import { selectedItemsSelectors } from './publicNeedsState';
import { PublicNeedRoute } from './routes';
import { getAvailabilityText } from './texts';

export const PublicNeedCell = memo(function PublicNeedCell({ id }: { id: number }) {
  const need = useModuleSelector(publicNeedModule.entitySelector(id));
  const selected = useModuleSelector(selectedItemsSelectors.needSelectedItemsCount(id));
  const open = useRoute(PublicNeedRoute.PublicNeed, { publicNeedId: id });
  if (!need) return null;
  const available = need.totalItems - need.itemsTaken - selected;
  return (
    <Cell
      activeType="opacity"
      leftContent={selected > 0 ? <CheckedIcon /> : <ChecklistIcon />}
      onPress={open}
      subtext={getAvailabilityText(selected, available)}
      supertext={need.group?.name}
      text={need.name}
    />
  );
});

const DIAMETER = 48;

export const CheckedIcon = () => (
  <Box backgroundColor={Color.primaryBackground} center circularDiameter={DIAMETER}>
    <IconButton diameter={36} name="Check" />
  </Box>
);

const ChecklistIcon = () => (
  <Box
    backgroundColor={useColorSchemeValue(Color.greyLight400, Color.background)}
    center
    circularDiameter={DIAMETER}
  >
    <IconButton
      diameter={20}
      fill={useColorSchemeValue(Color.greyDark100, Color.secondaryText)}
      name="ChecklistBoxed"
    />
  </Box>
);
