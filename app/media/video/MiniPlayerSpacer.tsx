// Makes room at the top of the tab-bar block for the minimized video's row, which lies over it.
import { View } from 'react-native';
import { useAppSelector } from '@/app/core/store/hooks';
import { getIsTabHidden } from '@/app/navigation/navigation';
import { getIsMiniPlayer, getVideoItem, MINI_PLAYER_HEIGHT } from './videos';

export function MiniPlayerSpacer() {
  const isRowShown = useAppSelector(
    state => Boolean(getVideoItem(state).itemUuid) && getIsMiniPlayer(state) && !getIsTabHidden(state),
  );
  return <View style={isRowShown && { height: MINI_PLAYER_HEIGHT }} testID="videoMiniPlayerSpacer" />;
}
