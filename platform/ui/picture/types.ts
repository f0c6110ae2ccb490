import type { ComponentType } from 'react';
import type { ColorValue, ImageStyle, StyleProp } from 'react-native';

/** What `require` gives for a picture of the app, or the address of one elsewhere. */
export type PictureSource = number | { uri: string };

export interface CachedPictureProps {
  source?: PictureSource | null;
  /** Tints everything that isn't transparent. */
  tintColor?: ColorValue;
  blurRadius?: number;
  /** "cover" when absent. */
  resizeMode?: 'cover' | 'contain' | 'stretch' | 'center';
  style?: StyleProp<ImageStyle>;
  /** Shown while the picture is on its way. */
  placeholder?: PictureSource | null;
  /** In a row that shows one entry after the other: names the entry, so that none sees the picture before it. */
  recyclingKey?: string | null;
  onLoadStart?: () => void;
  /** Gets the picture's own size. */
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: () => void;
  /** What a screen reader says. Without it the picture is decoration, and is passed over. */
  accessibilityLabel?: string;
  testID?: string;
}

/** A picture that is fetched once and then kept on the phone. */
export type CachedPictureComponent = ComponentType<CachedPictureProps>;
