// Measures by the page's own clock, from a press until something is shown.
import type { Locator, Page } from 'playwright-core';

/** When the condition, a JavaScript expression, first holds. */
export const timeOf = (page: Page, condition: string) =>
  page.waitForFunction(`${condition} && performance.now()`).then(time => time.jsonValue() as Promise<number>);

/** From the press on that control until the condition holds. */
export async function timeFromPress(control: Locator, condition: string): Promise<number> {
  const page = control.page();
  const pressed = await page.evaluateHandle(() => {
    const press = { time: 0 };
    const options = { capture: true, once: true };
    addEventListener('click', ({ timeStamp }) => Object.assign(press, { time: timeStamp }), options);
    return press;
  });
  await control.click();
  return (await timeOf(page, condition)) - (await pressed.jsonValue()).time;
}
