// Screens of the system that cover the app, such as its photo picker.
import type { Phone } from '@/phones/types';

/** How long somebody looks at one. */
const visit = 300;

/**
 * On Android they are apps of their own: this one is paused, and gets the result just before it resumes. An iPhone
 * hands over the result while the screen is still closing: `ImagePickerHandler.swift`.
 */
export async function visitScreen<Result>(
  { os, views, controls, runtime }: Phone,
  name: string,
  use: () => Result | Promise<Result>,
): Promise<Result> {
  const look = () => new Promise<void>(resolve => runtime.schedule(resolve, visit));
  if (os === 'android') {
    controls.leaveApp();
    await look();
    const result = await use();
    controls.returnToApp();
    return result;
  }
  const close = views.present(name);
  await look();
  const result = await use();
  close();
  return result;
}
