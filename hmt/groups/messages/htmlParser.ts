// Reduces the HTML of messages and comments to its plain text and its pictures.
import { convertHtmlToText } from '@/hmt/kit/richText/convertHtmlToText';
import { walkHtml } from '@/hmt/kit/richText/walkHtml';

interface TextAndImages {
  text: string;
  /** The pictures' URLs. */
  images: string[];
}

/** As many as a few screens of messages need. */
const MAX_REMEMBERED = 500;

class HtmlParser {
  private text = '';
  private images: string[] = [];
  private readonly remembered = new Map<string, TextAndImages>();

  readonly getTextAndImages = (html: string): TextAndImages => {
    const known = this.remembered.get(html);
    if (known) return known;
    if (this.remembered.size === MAX_REMEMBERED) this.remembered.clear();
    const parsed = this.parse(html);
    this.remembered.set(html, parsed);
    return parsed;
  };

  readonly getText = (html: string): string => this.getTextAndImages(html).text;

  private parse(html: string): TextAndImages {
    this.resetData();
    this.appendText(convertHtmlToText(html));
    walkHtml(html, {
      onopentag: (tag, { src }) => {
        if (tag === 'img' && src) this.appendImage(src);
      },
    });
    return { text: this.text.trimEnd(), images: this.images };
  }

  private appendText(text: string) {
    this.text += text;
  }

  private appendImage(url: string) {
    this.images.push(url);
  }

  private resetData() {
    this.text = '';
    this.images = [];
  }
}

export const htmlParser = new HtmlParser();
