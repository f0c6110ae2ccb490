import { forgivingBadge } from './forgivingBadge';

export const fakeBadge = {
  count: 0,
  /** Makes each call fail. */
  failure: undefined as Error | undefined,
  reset() {
    fakeBadge.count = 0;
    fakeBadge.failure = undefined;
  },
};

export const Badge = forgivingBadge({
  async getBadgeCount() {
    if (fakeBadge.failure) throw fakeBadge.failure;
    return fakeBadge.count;
  },
  async clearBadge() {
    if (fakeBadge.failure) throw fakeBadge.failure;
    fakeBadge.count = 0;
  },
});
