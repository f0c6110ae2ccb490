import { RefreshControl } from 'react-native';
import type { PullToRefreshComponent } from './types';

export const PullToRefresh: PullToRefreshComponent = ({ color, backgroundColor, ...control }) => (
  <RefreshControl
    {...control}
    tintColor={color}
    titleColor={color}
    colors={[color]}
    progressBackgroundColor={backgroundColor}
  />
);
