// Typesets a site's document as a PDF on letter paper. The same text always gives the same bytes.
import {
  breakTextIntoLines,
  PageSizes,
  PDFDocument,
  type PDFFont,
  type PDFPage,
  PDFString,
  rgb,
  StandardFonts,
} from '@cantoo/pdf-lib';
import chroma from 'chroma-js';
import type { Addresses } from '@/server/content/addresses';
import type { DocumentBlock, Site, SiteDocument } from './source';

/**
 * Letter paper is 612 by 792 points, so text runs from 60 to 552.
 */
const [WIDTH, HEIGHT] = PageSizes.Letter;
const LEFT = 60;
const RIGHT = WIDTH - LEFT;
const BANNER_HEIGHT = 120;
const TEXT_SIZE = 14;

/**
 * `gl` gives the channels from 0 to 1, as `rgb` wants them. The fourth value, the opacity, is
 * dropped.
 */
function toColor(hex: string) {
  const [red, green, blue] = chroma(hex).gl();
  return rgb(red, green, blue);
}

/** What a document shows of its publisher. */
type Publisher = Pick<Site, 'name' | 'colour' | 'accent' | 'footer'>;

interface Fonts {
  regular: PDFFont;
  bold: PDFFont;
}

/** Writes one page from the top down. */
class PageWriter {
  /**
   * The baseline of the latest line. PDF coordinates rise from the bottom edge, so moving down
   * means subtracting. It starts at 792 - 120 - 16 = 656, and each block lowers it before writing.
   */
  private y = HEIGHT - BANNER_HEIGHT - 16;

  constructor(
    private readonly page: PDFPage,
    private readonly fonts: Fonts,
    private readonly site: Publisher,
    private readonly addresses: Addresses,
  ) {}

  /**
   * Places everything at fixed heights and leaves the writing position alone. The accent strip
   * comes after the banner because it covers the banner's lowest 5 points.
   */
  frame({ title, subtitle }: SiteDocument, pageLabel: string) {
    const { colour, accent, footer } = this.site;
    const y = HEIGHT - BANNER_HEIGHT;
    this.page.drawRectangle({ y, width: WIDTH, height: BANNER_HEIGHT, color: toColor(colour) });
    this.page.drawRectangle({ y, width: WIDTH, height: 5, color: toColor(accent) });
    this.text(title, { y: y + 58, size: 28, font: this.fonts.bold, colour: '#FFFFFF' });
    this.text(subtitle, { y: y + 32, colour: '#F3EDE0' });
    this.text(footer[0], { y: 36, size: 10 });
    this.text(pageLabel, { y: 36, size: 10, isRightAligned: true });
  }

  /**
   * Tells the kinds of block apart by the member that they have; what is left at the end is a
   * link. No new page is begun here, so the blocks of a page have to fit on it.
   */
  block(block: DocumentBlock) {
    const { colour } = this.site;
    if ('heading' in block) {
      this.y -= 36;
      this.text(block.heading, { size: 18, font: this.fonts.bold, colour });
    } else if ('text' in block) {
      this.y -= 6;
      // Lines may be 492 points wide. They are measured in the regular font at the default size,
      // which must be the same as what `text` draws with.
      for (const line of breakTextIntoLines(block.text, [' '], RIGHT - LEFT, it => this.widthOf(it))) {
        this.y -= 20;
        this.text(line);
      }
    } else if ('rows' in block) {
      for (const row of block.rows) this.row(row, this.fonts.regular);
      if (block.total) this.row(block.total, this.fonts.bold);
    } else if ('blanks' in block) {
      for (const label of block.blanks) {
        this.y -= 36;
        this.text(label);
        // The line to write on begins 8 points after its label and ends at the right margin.
        this.rule(LEFT + this.widthOf(label) + 8, this.y - 2);
      }
    } else {
      this.y -= 30;
      this.text(block.link, { font: this.fonts.bold, colour });
      // The label is drawn in bold, so its width is measured in bold too; otherwise the clickable
      // area and the underline would not match it.
      this.link(this.addresses.link(block.url), this.widthOf(block.link, this.fonts.bold));
    }
  }

  private widthOf(text: string, font = this.fonts.regular, size = TEXT_SIZE) {
    return font.widthOfTextAtSize(text, size);
  }

  private text(
    text: string,
    {
      y = this.y,
      size = TEXT_SIZE,
      font = this.fonts.regular,
      colour = '#22303C',
      isRightAligned = false,
    } = {},
  ) {
    // Right-aligned text starts as far left of the margin as it is wide, measured in the font and
    // size that it is drawn in.
    const x = isRightAligned ? RIGHT - this.widthOf(text, font, size) : LEFT;
    this.page.drawText(text, { x, y, size, font, color: toColor(colour) });
  }

  private rule(from: number, y: number, to = RIGHT, colour = '#B9C1C8') {
    this.page.drawLine({ start: { x: from, y }, end: { x: to, y }, thickness: 0.75, color: toColor(colour) });
  }

  private row([label, amount]: [string, string], font: PDFFont) {
    this.y -= 26;
    this.text(label, { font });
    this.text(amount, { font, isRightAligned: true });
    this.rule(LEFT, this.y - 8);
  }

  /**
   * Drawn text can't be clicked, so an annotation is laid over the label just written, from 8
   * points below its baseline to 18 above. Call it before `y` moves on. The zero border keeps
   * viewers from framing it, and the rule underlines it instead.
   */
  private link(url: string, width: number) {
    const { context } = this.page.doc;
    const annotation = context.obj({
      Type: 'Annot',
      Subtype: 'Link',
      Rect: [LEFT, this.y - 8, LEFT + width, this.y + TEXT_SIZE + 4],
      Border: [0, 0, 0],
      A: { S: 'URI', URI: PDFString.of(url) },
    });
    this.page.node.addAnnot(context.register(annotation));
    this.rule(LEFT, this.y - 3, LEFT + width, this.site.colour);
  }
}

export async function documentPdf(site: Publisher, document: SiteDocument, addresses: Addresses) {
  // The metadata would hold the current time, which would change the ETag on every request.
  const pdf = await PDFDocument.create({ updateMetadata: false });
  pdf.setTitle(document.title);
  pdf.setAuthor(site.name);
  // Embedded once and shared by all pages. These are standard PDF fonts, which need no font file.
  const fonts = {
    regular: await pdf.embedFont(StandardFonts.Helvetica),
    bold: await pdf.embedFont(StandardFonts.HelveticaBold),
  };
  document.pages.forEach((blocks, index) => {
    // Each page gets its own writer, so writing begins at the top again.
    const writer = new PageWriter(pdf.addPage(PageSizes.Letter), fonts, site, addresses);
    writer.frame(document, `Page ${index + 1} of ${document.pages.length}`);
    for (const block of blocks) writer.block(block);
  });
  return pdf.save();
}
