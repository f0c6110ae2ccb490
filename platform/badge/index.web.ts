// Web implementation of the app icon badge, shown by the simulator.
import { phone } from '@/platform/simulated/phone';
import { forgivingBadge } from './forgivingBadge';

export const Badge = forgivingBadge({
  async getBadgeCount() {
    phone.ask('badge', 'getBadgeCount');
    return phone.state.left.badge;
  },
  async clearBadge() {
    phone.ask('badge', 'clearBadge');
    phone.leave({ badge: 0 });
  },
});
