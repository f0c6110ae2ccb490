// Opens the property's URL: in the app as a web page or a PDF, or in another app.
import type { ActionRecord } from '@/app/content/actions/actionRecord';
import { supportedFeatures } from '@/app/core/config/capabilities';
import { isUrlAPDF, openLink, validateUrl, websiteHelper } from '@/app/navigation/webLinks';
import { readText } from '@/app/storage/content/readJson';

/** Any other value of `is_external` opens the URL outside, even null and the text "false". */
const internalValues: unknown[] = [undefined, false, ''];

export function openUrlAction(record: ActionRecord) {
  const { uuid, header, message, data, url: written = data, is_external, open } = record;
  const url = websiteHelper.formatUrl(readText(written));
  if (!url) return websiteHelper.failure();
  if (!validateUrl(url) || !internalValues.includes(is_external)) return openLink(url);

  if (supportedFeatures.PDF_VIEWER() && isUrlAPDF(url)) {
    return open({ type: 'pdf', name: 'PDF', url, uri: url, cache: true });
  }
  open({ type: 'web_view', name: readText(message ? data : header), url, uuid });
}
