export interface IconSwitchBridge {
  /** Changes the icon on the home screen; null brings the default back. */
  setAppIcon(iconId: string | null): Promise<void>;
}
