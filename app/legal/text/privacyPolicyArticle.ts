// The outline of the privacy policy as typed text.
import { featureFlags } from '@/app/core/config/flags';
import type { Theme } from '@/app/design/theme/theme';
import * as policy from '@/app/legal/wording/privacyPolicy';
import { youTube } from '@/app/legal/wording/youTube';
import { toArticle, underHeader, underTitle } from './toArticle';

/**
 * Lists the sections in reading order and flattens them into one array of blocks while the module
 * loads, since each heading helper returns an array. `underTitle` or `underHeader` sets the rank
 * of a heading. Only the conversion by `toArticle` is repeated for a theme.
 */
const body = [
  underTitle(policy.opening),
  underHeader(policy.who),
  underTitle(policy.scope),
  underHeader(policy.principles),
  underHeader(policy.collection),
  underHeader(policy.use),
  underHeader(policy.sharing),
  underHeader(policy.transfers),
  underHeader(policy.frameworks),
  underHeader(policy.position),
  underHeader(policy.otherSignIns),
  underTitle(policy.interactiveFeatures),
  underTitle(policy.contests),
  underTitle(policy.payments),
  underHeader(policy.security),
  underHeader(policy.retention),
  underTitle(policy.rights),
  underHeader(policy.children),
  underHeader(policy.europe),
  underTitle(policy.legalBasis),
  underTitle(policy.europeanTransfers),
  underTitle(policy.access),
  underHeader(policy.choices),
  underHeader(policy.furtherRights),
  underTitle(policy.updates),
  underHeader(policy.contact),
].flat();

/**
 * The flag is read at each call. The YouTube section goes into a new array, so repeated calls
 * never add it to `body` itself.
 */
export const privacyPolicyArticle = (theme: Theme) =>
  toArticle(featureFlags.YOUTUBE_DISCLOSURE_LINK() ? [...body, ...underHeader(youTube)] : body, theme);
