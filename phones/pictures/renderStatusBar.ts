// The status bar, which the phone shows above the app.
import type { Phone } from '@/phones/types';
import { model } from '@/phones/views/screen';
import { toFontCss } from './renderText';

export function renderStatusBar({ os, runtime, controls }: Phone): string {
  const { isHidden, isLight } = controls.readStatusBar();
  if (isHidden) return '';
  const time = new Date(runtime.getDate()).toLocaleTimeString('en-US', {
    hour: 'numeric',
    minute: '2-digit',
  });
  const style = toFontCss({ fontSize: 15, fontWeight: 600, color: isLight ? 0xffffffff : 0xff000000 }, os);
  return `<div style="left:28px;right:28px;height:${model.insets.top}px;display:flex;align-items:center;justify-content:space-between;${style}">
<span>${time.replace(/ .*/, '')}</span><svg style="position:static" width="25" height="12" viewBox="0 0 25 12">
<rect x="0.5" y="0.5" width="21" height="11" rx="3" fill="none" stroke="currentColor" opacity="0.5"/>
<rect x="2" y="2" width="18" height="8" rx="1.5" fill="currentColor"/><path d="M23 4v4q2-2 0-4" fill="currentColor"/></svg></div>`;
}
