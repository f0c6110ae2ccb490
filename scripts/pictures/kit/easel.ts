// Uses Chromium to load fonts, measure text and rasterize a drawing to JPEG or PNG.

import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { chromium, type Page } from 'playwright-core';
import { findBrowser } from '@/scripts/findBrowser';
import { type Drawing, Sheet, type TextSize } from './sheet';
import { styleOf } from './type';

const typefaces = [
  ['Archivo', 'normal', '@fontsource-variable/archivo/files/archivo-latin-wdth-normal.woff2'],
  ['Fraunces', 'normal', '@fontsource-variable/fraunces/files/fraunces-latin-full-normal.woff2'],
  ['Fraunces', 'italic', '@fontsource-variable/fraunces/files/fraunces-latin-full-italic.woff2'],
] as const;

/**
 * Keeps one browser page for all drawings. Every call replaces the content of that page, so wait
 * for one picture to finish before starting the next, and call close at the end.
 */
export class Easel {
  /**
   * Sizes for a font size of 1, keyed by style and text. They last as long as the easel, so a text
   * that recurs in later drawings is not measured again.
   */
  private sizes = new Map<string, TextSize>();

  private constructor(
    private page: Page,
    readonly close: () => Promise<void>,
  ) {}

  /**
   * Embeds the fonts in the page as base64, so the page has no files to fetch.
   */
  static async open(): Promise<Easel> {
    const browser = await chromium.launch({
      executablePath: findBrowser(),
      args: ['--force-color-profile=srgb'],
    });
    const page = await browser.newPage();
    const { resolve } = createRequire(__filename);
    const faces = typefaces.map(([family, style, file]) => {
      const data = readFileSync(resolve(file)).toString('base64');
      return `@font-face{font-family:${family};font-style:${style};font-weight:100 900;font-stretch:62% 125%;src:url(data:font/woff2;base64,${data})}`;
    });
    await page.setContent(`<style>${faces.join('')}body{margin:0}svg{display:block}</style><main></main>`);
    // A browser loads a declared face only when some text uses it. Loading them all here keeps the
    // first measurements from falling back to another font.
    await page.evaluate('Promise.all([...document.fonts].map(face => face.load()))');
    return new Easel(page, () => browser.close());
  }

  /** A PNG; what the drawing leaves free is transparent. */
  async paint(drawing: Drawing, width: number, height: number): Promise<Buffer> {
    await this.show(drawing, width, height);
    return this.page.screenshot({ type: 'png', omitBackground: true });
  }

  /** A JPEG, as good as its share of the space allows. */
  async photograph(drawing: Drawing, width: number, height: number): Promise<Buffer> {
    await this.show(drawing, width, height);
    // The allowance in bytes: 1200 by 630 gives 7500 + 28728, about 36 kB.
    const room = 7500 + width * height * 0.038;
    let [poor, good] = [42, 86];
    let photo = await this.page.screenshot({ type: 'jpeg', quality: poor });
    // Bisects the quality. `photo` is always the shot taken at `poor`, and `good` is a quality
    // that was too big or is still untried. If everything fits, the trials are 64, 75, 81 and 84;
    // if nothing does, the first shot at 42 is returned even though it exceeds the allowance.
    while (good - poor > 3) {
      const quality = Math.round((poor + good) / 2);
      const better = await this.page.screenshot({ type: 'jpeg', quality });
      if (better.length > room) good = quality;
      else [poor, photo] = [quality, better];
    }
    return photo;
  }

  private async show(drawing: Drawing, width: number, height: number): Promise<void> {
    const svg = await this.toSvg(drawing, width, height);
    // The screenshot covers the viewport, so this has to match the drawing's size.
    await this.page.setViewportSize({ width, height });
    await this.page.evaluate(`document.querySelector('main').innerHTML = ${JSON.stringify(svg)}`);
  }

  /** Draws again as long as the drawing asks for texts that were not measured yet. */
  private async toSvg(drawing: Drawing, width: number, height: number): Promise<string> {
    for (;;) {
      // Each pass starts on a new sheet, so nothing laid out with placeholder sizes survives. The
      // drawing runs at least twice when a text is new, and must therefore be repeatable.
      const unknown = new Map<string, { text: string; style: string }>();
      const sheet = new Sheet(width, height, (text, face) => {
        const style = styleOf(face);
        const key = `${style}/${text}`;
        const known = this.sizes.get(key);
        if (!known) unknown.set(key, { text, style });
        return known ?? { width: 1, above: 0.7, below: 0, start: 0, end: 1 };
      });
      drawing(sheet);
      if (unknown.size === 0) return sheet.toSvg(width, height);
      const sizes = (await this.page.evaluate(
        `(${measureAll})(${JSON.stringify([...unknown.values()])})`,
      )) as TextSize[];
      // A Map keeps insertion order, so the keys line up with the sizes measured from its values.
      [...unknown.keys()].forEach((key, index) => {
        const size = sizes[index];
        if (size) this.sizes.set(key, size);
      });
    }
  }
}

// Runs in the page. The canvas knows the ink of a text, but takes the width of letters only from an element.
const measureAll = `async texts => texts.map(({ text, style }) => {
  const canvas = document.createElement('canvas');
  canvas.style.cssText = style;
  document.body.append(canvas);
  const computed = getComputedStyle(canvas);
  const pen = canvas.getContext('2d');
  pen.font = computed.fontStyle + ' ' + computed.fontWeight + ' 1000px ' + computed.fontFamily;
  const ink = pen.measureText(text);
  canvas.remove();
  document.querySelector('main').innerHTML =
    '<svg xmlns="http://www.w3.org/2000/svg"><text font-size="1000" style="' + style.replaceAll('"', '') + '"></text></svg>';
  const element = document.querySelector('text');
  element.textContent = text;
  const width = element.getComputedTextLength() / 1000;
  const scale = width / (ink.width / 1000);
  return {
    width,
    above: ink.actualBoundingBoxAscent / 1000,
    below: ink.actualBoundingBoxDescent / 1000,
    start: (-ink.actualBoundingBoxLeft / 1000) * scale,
    end: (ink.actualBoundingBoxRight / 1000) * scale,
  };
})`;
