// Calls the handler with each tag and text of the HTML that members write.
import { type Handler, Parser } from 'htmlparser2';

/** Each open element slows down the parser on phones: thousands would freeze the app for many seconds. */
const MAX_OPEN_ELEMENTS = 500;

/** Stops where more elements are open than any editor writes. */
export function walkHtml(
  html: string,
  handler: Pick<Partial<Handler>, 'onopentag' | 'ontext' | 'onclosetag'>,
) {
  let open = 0;
  const parser = new Parser({
    ...handler,
    onopentag(...tag) {
      handler.onopentag?.(...tag);
      if (++open > MAX_OPEN_ELEMENTS) parser.pause();
    },
    onclosetag(...tag) {
      open--;
      handler.onclosetag?.(...tag);
    },
  });
  parser.end(html);
}
