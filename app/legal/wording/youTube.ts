// The note on YouTube, which both the privacy policy and the user agreement carry.
import { urls } from '@/app/legal/links';
import { link, p, section } from './blocks';

export const youTube = section(
  'Using YouTube services',
  p([
    'A YouTube video plays in YouTube’s own player, which contacts that service and is subject to its terms. Our',
    link('disclosures about YouTube', urls.youTubeDisclosures),
    'say more.',
  ]),
);
