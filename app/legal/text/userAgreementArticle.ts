// The outline of the user agreement as typed text.
import type { Theme } from '@/app/design/theme/theme';
import { section } from '@/app/legal/wording/blocks';
import * as terms from '@/app/legal/wording/userAgreement';
import { toArticle, underHeader, underTitle } from './toArticle';

/**
 * Arranges the agreement's wording into one flat block list while the module loads, and converts
 * it for whichever theme is passed in. Sections arrive as arrays from the heading helpers and
 * `useByIndividuals` as a single block; `flat` evens out both. The last entry gathers three groups
 * of terms under one header.
 */
const blocks = [
  underTitle(terms.opening),
  terms.useByIndividuals,
  terms.otherUses,
  terms.furtherTerms,
  underTitle(terms.about),
  underTitle(terms.account),
  underHeader(terms.signingUp),
  underHeader(terms.closing),
  underHeader(terms.payments),
  underHeader(terms.recurringPayments),
  underHeader(terms.responsibility),
  underTitle(terms.otherTerms),
  underHeader(terms.communications),
  underHeader(terms.liability),
  underHeader(terms.warranties),
  underHeader(terms.arbitration),
  underHeader(terms.intellectualProperty),
  underHeader(terms.aboutYou),
  underHeader(
    section(terms.miscellaneousHeading, ...terms.fraud, ...terms.generalTerms, ...terms.entireAgreement),
  ),
].flat();

/**
 * `toArticle` maps into a new array, so the same `blocks` serve each theme.
 */
export const userAgreementArticle = (theme: Theme) => toArticle(blocks, theme);
