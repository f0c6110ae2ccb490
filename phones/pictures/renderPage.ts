// Makes a page of what is on the phone's screen, with a box at the place of each view.
import type { Any, Phone, ViewNode } from '@/phones/types';
import { isText, scaleFont } from '@/phones/views/measureText';
import { screen } from '@/phones/views/screen';
import { isKeyboardBar } from '@/phones/views/visible';
import type { Assets } from './readAssets';
import { renderStatusBar } from './renderStatusBar';
import { renderSvg } from './renderSvg';
import { findFontStyles, renderText, toFontCss } from './renderText';
import { escapeHtml, readEdges, toColor, toCss } from './styles';

/** These cover the screen, wherever they are in the tree. */
const isOverlay = ({ name }: ViewNode) => /ModalHostView$|^RNSFullWindowOverlay$/.test(name);

/** These only hold other views. */
const isContainer = ({ name }: ViewNode) =>
  /^(RCTView|RCTScroll|Android\w*Scroll|AndroidSwipeRefresh|PullToRefresh|RNS[A-Z][a-z]|RNGesture|RNCSafeArea|LayoutConformance)/.test(
    name,
  );

/** What the app believes the demo server's address to be. */
const defaultAddress = 'http://localhost:8420';

const fits: Record<string, string> = { stretch: 'fill', center: 'none', repeat: 'none' };

export function renderPage(phone: Phone, { find, fonts }: Assets): string {
  const { os, views, server, controls } = phone;
  const overlays: ViewNode[] = [];

  const toAddress = (uri: string) => {
    if (uri.startsWith(defaultAddress)) return server + uri.slice(defaultAddress.length);
    return find(uri) ?? uri;
  };

  function renderImage({ props }: ViewNode): string {
    const given = [props.source ?? props.src, props.placeholder].flat().find(source => source?.uri);
    if (!given) return '';
    const fit = props.contentFit ?? props.resizeMode ?? 'cover';
    const style = `width:100%;height:100%;object-fit:${fits[fit] ?? fit}`;
    const image = (more = '') => `<img src="${escapeHtml(toAddress(given.uri))}" style="${style};${more}">`;
    if (props.tintColor == null) return image();
    const id = `tint-${props.tintColor}`;
    const color = toColor(props.tintColor);
    return `<svg width="0" height="0" style="position:absolute"><filter id="${id}" color-interpolation-filters="sRGB">
<feFlood flood-color="${color}"/><feComposite in2="SourceAlpha" operator="in"/></filter></svg>${image(`filter:url(#${id})`)}`;
  }

  function renderField(node: ViewNode): string {
    const { props } = node;
    const text = views.fields.readText(node);
    const shown = props.secureTextEntry ? '•'.repeat(text.length) : text;
    const color = text ? props.color : (props.placeholderTextColor ?? 0xff9e9e9e);
    const padding = readEdges(props, 'padding').map(width => `${width}px`);
    const align = props.multiline ? 'start' : 'center';
    const style = `${toFontCss(scaleFont({ ...props, color }), os)};padding:${padding.join(' ')};align-items:${align};justify-content:${props.textAlign ?? 'left'}`;
    return `<div class="field" style="${style};white-space:${props.multiline ? 'pre-wrap' : 'pre'}">${escapeHtml(shown || (props.placeholder ?? ''))}</div>`;
  }

  function renderSwitch({ props }: ViewNode): string {
    const isOn = props.value ?? props.on;
    const track = (isOn ? (props.onTintColor ?? props.trackTintColor) : props.tintColor) ?? 0xff9e9e9e;
    return `<div class="switch" style="background:${toColor(track)};justify-content:${isOn ? 'end' : 'start'}"><i></i></div>`;
  }

  function renderSlider({ props }: ViewNode): string {
    const { value = 0, minimumValue: least = 0, maximumValue: most = 1 } = props;
    const place = `${(100 * (value - least)) / (most - least || 1)}%`;
    const [before, after, thumb] = ['minimumTrack', 'maximumTrack', 'thumb'].map(part =>
      toColor(props[`${part}TintColor`] ?? 0xff9e9e9e),
    );
    const track = `linear-gradient(90deg, ${before} ${place}, ${after} ${place})`;
    return `<div class="slider" style="background:${track}"><i style="left:${place};background:${thumb}"></i></div>`;
  }

  function renderWebPage({ tag, props }: ViewNode): string {
    const { html, uri } = props.newSource ?? {};
    if (!html) return `<iframe sandbox src="${escapeHtml(toAddress(uri ?? 'about:blank'))}"></iframe>`;
    const bridge = `<script>ReactNativeWebView={postMessage:data=>parent.postMessage({tag:${tag},data},'*')}</script>`;
    const page = html.replace(/<head[^>]*>/i, (head: string) => head + bridge);
    return `<iframe sandbox="allow-scripts" srcdoc="${escapeHtml(page)}"></iframe>`;
  }

  /** What is in a view that is more than its children. */
  function renderContent(node: ViewNode): string {
    const { name, props } = node;
    if (isText(node)) return renderText(node, os, views.frameOf(node).width);
    if (/Image/.test(name)) return renderImage(node);
    if (/TextInput/.test(name)) return renderField(node);
    if (/Switch$/.test(name)) return renderSwitch(node);
    if (name === 'RNCSlider') return renderSlider(node);
    if (name === 'RNCWebView') return renderWebPage(node);
    if (/ActivityIndicator|ProgressBar/.test(name))
      return `<div class="busy" style="color:${toColor(props.color ?? 0xff9e9e9e)}"></div>`;
    const children = renderChildren(node);
    // The phone's own views, such as maps, only show their name.
    return isContainer(node) || children ? children : `<div class="native">${escapeHtml(name)}</div>`;
  }

  function renderChildren(node: ViewNode): string {
    const frame = views.frameOf(node);
    const [top, , , left] = readEdges(node.props, 'border', 'Width');
    return node.children.map(child => render(child, frame.x + left!, frame.y + top!)).join('');
  }

  function render(node: ViewNode, left: number, top: number): string {
    const props: Record<string, Any> = views.propsOf(node);
    if (props.display === 'none' || props.activityState === 0 || isKeyboardBar(node)) return '';
    if (isOverlay(node)) {
      overlays.push(node);
      return '';
    }
    const { x, y, width, height } = views.frameOf(node);
    const style = `left:${x - left}px;top:${y - top}px;width:${width}px;height:${height}px;${toCss(props, os)}`;
    if (/^RNSVGSvgView/.test(node.name)) return renderSvg(node, style);
    const clip = /ScrollView$|Image/.test(node.name) ? ' class="clip"' : '';
    return `<div${clip} style="${style}">${renderContent(node)}</div>\n`;
  }

  const layers = views.roots.map(node => render(node, 0, 0));
  // Modals may hold others.
  for (const overlay of overlays) {
    if (/ModalHostView$/.test(overlay.name) && !views.isPresented(overlay)) continue;
    const ground = overlay.props.transparent === false ? 'background:#fff' : '';
    layers.push(`<div class="screen" style="${ground}">${renderChildren(overlay)}</div>`);
  }

  if (views.fields.isKeyboardOpen) {
    const { keyboardBar: bar, keyboardTop: top } = views;
    layers.push(`<div class="native" style="top:${top}px">Keyboard</div>`);
    if (bar) layers.push(`<div style="top:${top}px">${renderChildren(bar)}</div>`);
  }

  const alert = controls.readAlert();
  if (alert) {
    const parts = [
      ...alert.texts.map(
        (text, place) => `<p>${place ? escapeHtml(text) : `<b>${escapeHtml(text)}</b>`}</p>`,
      ),
      ...alert.buttons.map(button => `<p class="button">${escapeHtml(button)}</p>`),
    ];
    layers.push(
      `<div class="screen alert" style="${toFontCss({}, os)}"><section>${parts.join('')}</section></div>`,
    );
  }

  const faces = fonts.map(({ name, address }) => `@font-face{font-family:'${name}';src:url(${address})}`);
  return `<!doctype html><meta charset="utf-8"><link rel="stylesheet" href="${findFontStyles(os)}"><style>${faces.join('')}
body { margin: 0; background: #fff; }
div, svg, iframe { position: absolute; box-sizing: border-box; isolation: isolate; }
p { margin: 0; }
svg { overflow: visible; }
img { display: block; }
iframe { inset: 0; width: 100%; height: 100%; border: 0; }
.screen { inset: 0; width: ${screen.width}px; height: ${screen.height}px; overflow: hidden; }
.clip { overflow: hidden; }
.field { inset: 0; display: flex; }
.switch { inset: 0; display: flex; padding: 2px; border-radius: 99px; }
.switch i { height: 100%; aspect-ratio: 1; border-radius: 50%; background: #fff; }
.slider { inset: calc(50% - 2px) 10px; }
.slider i { position: absolute; top: -8px; width: 20px; height: 20px; margin-left: -10px; border-radius: 50%; }
.busy { inset: 8%; border: 3px dotted; border-radius: 50%; }
.native { inset: 0; display: grid; place-items: center; overflow: hidden; background: #8885; color: #888; font: 12px monospace; }
.alert { display: grid; place-items: center; background: #0006; }
.alert section { width: 270px; box-sizing: border-box; padding: 20px; border-radius: 14px; background: #fff; text-align: center; }
.alert .button { margin-top: 16px; color: #06c; }
</style><script>const messages = []; onmessage = ({ data }) => messages.push(data);</script>
<div class="screen">${layers.join('\n')}${renderStatusBar(phone)}</div>`;
}
