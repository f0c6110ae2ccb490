const allowed = ['http', 'https', 'tel', 'mailto', 'sms', 'market', 'itms-apps'];

/** URLs come from content and messages, so schemes that run a script or read a file must be refused. */
export const isAllowed = (url: string) =>
  allowed.includes(/^([a-z][a-z\d+.-]*):/i.exec(url)?.[1]?.toLowerCase() ?? '');

export function refuseOthers(url: string): void {
  if (!isAllowed(url)) throw new Error('An address of this kind is never opened');
}
