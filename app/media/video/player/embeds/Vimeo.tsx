// Vimeo's player page in a web view. Turns the messages of the injected script into calls of the owner's handlers.
import { vimeoPlayerUrl } from '@/app/media/video/vimeoPlayerUrl';
import { readRecord } from '@/app/storage/content/readJson';
import { WebView } from '@/platform/ui/webView';
import type { WebViewProps } from '@/platform/ui/webView/types';
import { type PlayerEvent, PlayerEvents, vimeoPlayerScript } from './vimeoPlayerScript';

/** Any other property goes to the web view, and overrides the settings made here. */
interface Props extends Partial<WebViewProps> {
  videoId: string;
  /** The page's query, which may end in a fragment such as "#t=42s". A change loads the page anew. */
  params?: string;
  /** The Referer header. */
  reference?: string;
  /** The data comes from the page: validate it. */
  handlers?: Partial<Record<PlayerEvent, (data: Record<string, unknown>) => void>>;
}

function readFragment(url: string): string {
  const start = url.indexOf('#');
  try {
    return start < 0 ? '' : decodeURIComponent(url.slice(start + 1));
  } catch {
    return '';
  }
}

export function Vimeo({ videoId, params, reference, handlers, ...webView }: Props) {
  const uri = vimeoPlayerUrl(videoId, params);

  function receive(text: string) {
    const { name, data } = readRecord(text);
    const event = PlayerEvents.find(known => known === name);
    if (event) handlers?.[event]?.(typeof data === 'object' ? { ...data } : {});
  }

  return (
    <WebView
      label="Vimeo video"
      source={{ uri, ...(reference && { headers: { Referer: reference } }) }}
      injectedJavaScript={vimeoPlayerScript(uri)}
      onMessage={receive}
      // A page without the message bridge writes its messages into the fragment.
      onNavigationStateChange={({ url }) => receive(readFragment(url))}
      mediaPlaybackRequiresUserAction={!params?.includes('autoplay=1')}
      allowsFullscreenVideo
      scrollEnabled={false}
      {...webView}
    />
  );
}
