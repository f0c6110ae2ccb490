import type { ServingAttachment } from '@/hmt/core/apiTypes/servingRecords';
import { getMagicLink } from '@/hmt/core/auth/signIn';
import { showErrorNotification } from '@/hmt/core/store/notification';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { links } from '@/platform/links';

/** Also matches "tel:902…", but not the host and port of "example.org:8080". */
const startsWithScheme = /^([a-z][a-z\d+-]*:|[a-z][a-z\d+.-]*:\D)/i;

/** Opens it in the browser or in another app, or tells the user that it can't be opened. */
export const openAttachment =
  ({ sourceType, url }: Pick<ServingAttachment, 'sourceType' | 'url'>): ModuleThunk<Promise<void>> =>
  async dispatch => {
    try {
      if (sourceType === 'chordpro') await links.open(await dispatch(getMagicLink, url));
      else await links.open(startsWithScheme.test(url) ? url : `https://${url}`);
    } catch {
      dispatch(showErrorNotification, 'Failed to open url.');
    }
  };
