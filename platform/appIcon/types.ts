export interface IconSwitchBridge {
  /**
   * Changes the icon on the home screen; null brings the app's own back. So does an id that `churchIcons.json` lacks,
   * since iOS only allows icons that were built into the app.
   */
  setAppIcon(iconId: string | null): Promise<void>;
}
