// What a finger does: it moves a list until something can be reached, and presses it there.
import type { Phone } from './types';
import { screen } from './views/screen';
import {
  centerOf,
  contains,
  findTouched,
  isInside,
  isScrollView,
  type Placed,
  type Point,
} from './views/visible';

/** The app ignores further presses for so long after one that navigates. */
export const rest = 500;

const pressTime = 60;

/** Brings that point of the screen into the middle of the list. */
async function scrollTo({ views, runtime }: Phone, { node, frame }: Placed, [x, y]: Point): Promise<void> {
  const content = views.frameOf(node.children.at(-1) ?? node);
  const { x: left, y: top } = views.frameOf(node);
  const [middle, center] = centerOf(frame);
  views.scroll(node, left - content.x + x - middle, top - content.y + y - center);
  await runtime.pass(rest);
}

/** Scrolls the lists around it, if its middle is out of sight or covered. Resolves with whether that has moved it. */
export async function reveal(
  phone: Phone,
  { node, frame, parent }: Placed,
  isCovered = false,
): Promise<boolean> {
  const { views } = phone;
  const point = centerOf(frame);
  for (let around = parent; around; around = around.parent) {
    // A screen that is about to slide in isn't scrolled.
    if (!isScrollView(around.node) || !contains({ x: 0, y: 0, ...screen }, centerOf(around.frame))) continue;
    const { y, height } = around.frame;
    const visible = { ...around.frame, height: Math.min(height, views.keyboardTop - y) };
    if (visible.height <= 0 || (contains(visible, point) && !isCovered)) continue;
    const before = views.frameOf(node);
    await scrollTo(phone, { ...around, frame: visible }, point);
    const after = views.frameOf(node);
    if (after.x !== before.x || after.y !== before.y) return true;
  }
  return false;
}

/** Moves the largest list on, by a little less than what is seen of it. At its end, it goes back to the top. */
export async function scrollOn(phone: Phone, visible: Placed[]): Promise<void> {
  const sizeOf = ({ frame: { width, height } }: Placed) => width * height;
  const [list] = visible
    .filter(({ node }) => isScrollView(node))
    .sort((one, other) => sizeOf(other) - sizeOf(one));
  if (!list) return;
  const [x, y] = centerOf(list.frame);
  const content = phone.views.frameOf(list.node.children.at(-1) ?? list.node);
  const below = content.y + content.height - list.frame.y - list.frame.height;
  await scrollTo(phone, list, [x, below < 1 ? content.y : y + list.frame.height * 0.8]);
}

/** The view that gets a touch in the middle of the target, or else what is in the way. */
export function aim({ views }: Phone, target: Placed, visible: Placed[]): Placed | string {
  if (centerOf(target.frame)[1] >= views.keyboardTop) return 'is covered by the keyboard';
  const touched = findTouched(visible, centerOf(target.frame));
  if (!touched) return 'takes no touch';
  const { node, frame } = touched;
  if (isInside(touched, target.node) || isInside(target, node)) return touched;
  return `is covered by ${node.name} ${JSON.stringify({ ...frame, ...node.props }).slice(0, 300)}`;
}

/** Resolves once the app takes the next press, unless `pause` is shorter. */
export async function touch(
  { views, runtime }: Phone,
  { node, frame }: Placed,
  [pageX, pageY]: Point,
  pause = rest,
): Promise<void> {
  const at = () => ({
    identifier: 0,
    target: node.tag,
    pageX,
    pageY,
    locationX: pageX - frame.x,
    locationY: pageY - frame.y,
    force: 1,
    timestamp: runtime.now(),
  });
  const down = at();
  views.send(node, 'topTouchStart', { ...down, touches: [down], changedTouches: [down] });
  await runtime.pass(pressTime);
  const up = at();
  views.send(node, 'topTouchEnd', { ...up, touches: [], changedTouches: [up] });
  await runtime.pass(pause);
}
