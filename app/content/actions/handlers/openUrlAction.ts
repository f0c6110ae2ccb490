// Opens the property's URL: in the app as a web page or a PDF, or in another app.
import type { ActionRecord } from '@/app/content/actions/actionRecord';
import { supportedFeatures } from '@/app/core/config/capabilities';
import { featureFlags } from '@/app/core/config/flags';
import { getURLWithCacheKey, isUrlAPDF, openLink, websiteHelper } from '@/app/navigation/webLinks';
import { readText } from '@/app/storage/content/readJson';

/** Any other value of `is_external` opens the URL outside, even null and the text "false". */
const internalValues: unknown[] = [undefined, false, ''];

/** A slow lookup outlasts the navigation's throttle, so a second press would open a second screen. */
const pendingPdfs = new Set<string>();

async function openPdf(url: string, open: ActionRecord['open']) {
  if (pendingPdfs.has(url)) return;
  pendingPdfs.add(url);
  const uri = (featureFlags.USE_MODIFICATION_DATE_OF_PDF_LINK() && (await getURLWithCacheKey(url))) || url;
  pendingPdfs.delete(url);
  open({ type: 'pdf', name: 'PDF', url: uri, uri, cache: true });
}

export async function openUrlAction(record: ActionRecord) {
  const { uuid, header, message, data, url: written = data, is_external, open } = record;
  if (typeof written !== 'string') return websiteHelper.failure();

  const url = websiteHelper.formatUrl(written);
  if (!internalValues.includes(is_external)) return openLink(url);

  if (supportedFeatures.PDF_VIEWER() && isUrlAPDF(url)) return openPdf(url, open);
  open({ type: 'web_view', name: readText(message ? data : header), url, uuid });
}
