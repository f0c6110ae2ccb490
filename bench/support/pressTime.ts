// Measures by the page's own clock, from a press until something is shown.
import type { Locator, Page } from 'playwright-core';

/** When the condition, a JavaScript expression, first holds. */
export const timeOf = (page: Page, condition: string) =>
  page.waitForFunction(`${condition} && performance.now()`).then(time => time.jsonValue() as Promise<number>);

/**
 * From the press on that control until the condition holds in a frame. The page watches for it by itself: it answers
 * no question from outside before it has finished the work that follows.
 */
export async function timeFromPress(control: Locator, condition: string): Promise<number> {
  const page = control.page();
  const press = await page.evaluateHandle<{ time?: number }>(`(() => {
    const press = {};
    const watch = ({ timeStamp }) => {
      const check = () => {
        if (${condition}) press.time = performance.now() - timeStamp;
        else requestAnimationFrame(check);
      };
      requestAnimationFrame(check);
    };
    addEventListener('click', watch, { capture: true, once: true });
    return press;
  })()`);
  await control.click();
  const time = await page.waitForFunction(({ time }) => time, press);
  return (await time.jsonValue())!;
}
