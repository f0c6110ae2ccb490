/** The user closed the share sheet without sharing, which is no failure. */
export class ShareDismissed extends Error {
  constructor() {
    super('The share sheet was dismissed');
  }
}
