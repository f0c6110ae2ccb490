const allowed = ['http', 'https', 'tel', 'mailto', 'sms', 'market', 'itms-apps'];

/** Addresses come from content and messages: one that runs a script or reads a file must never get through. */
export const isAllowed = (url: string) =>
  allowed.includes(/^([a-z][a-z\d+.-]*):/i.exec(url)?.[1]?.toLowerCase() ?? '');

export function refuseOthers(url: string): void {
  if (!isAllowed(url)) throw new Error('An address of this kind is never opened');
}
