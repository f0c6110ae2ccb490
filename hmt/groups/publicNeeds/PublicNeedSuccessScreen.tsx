// Thanks the user, and lists what they got.
import { useCallback } from 'react';
import { useScreenFocus } from '@/hmt/core/entities/screenFocus';
import { Color } from '@/hmt/core/host/colors';
import { useCurrentUserId } from '@/hmt/core/records/currentUser';
import { useModuleSelector } from '@/hmt/core/store/context';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { List } from '@/hmt/kit/lists/List';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { ActionBarType, useSetActionBarType } from './ActionBarContext';
import { individualPublicNeedModule } from './publicNeedModules';
import { SuccessNeedCell } from './SuccessNeedCell';
import { usePublicNeedsHome } from './usePublicNeedsHome';

const { metaSelector, itemsSelector } = individualPublicNeedModule.assignPublicNeedItems;

export function PublicNeedSuccessScreen() {
  useSetActionBarType(ActionBarType.view);
  const id = useCurrentUserId();
  const meta = useModuleSelector(metaSelector({ id }));
  const needs = useModuleSelector(itemsSelector({ id }));
  const hasItems = needs.some(({ items }) => items.length > 0);
  const goHome = usePublicNeedsHome();
  useScreenFocus(
    useCallback(() => {
      if (!hasItems) goHome();
    }, [hasItems, goHome]),
  );
  return (
    <>
      <ScreenHeader onBack={goHome} title="Public Needs" />
      <List cellComponent={SuccessNeedCell} meta={meta} renderHeader={<Thanks />} variant="elevated" />
    </>
  );
}

const Thanks = () => (
  <Box alignItems="center" padding="lg" style={{ gap: 8 }}>
    <IconButton diameter={88} fill={Color.primary} name="CheckCircleFilled" />
    <KitText accessibilityRole="header" align="center" type="text3">
      Thanks for helping!
    </KitText>
    <KitText align="center" color={Color.secondaryText} type="text9">
      You're signed up for the following needs:
    </KitText>
  </Box>
);
