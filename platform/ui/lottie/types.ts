import type { ComponentType, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** An animation as a document of data, in the form that all players of such documents read. */
export interface Animation {
  /** The version of the form. */
  v: string;
  /** Frames in a second. */
  fr: number;
  /** First and last frame. */
  ip: number;
  op: number;
  /** The size that it was designed for. */
  w: number;
  h: number;
  assets: object[];
  layers: object[];
}

export interface LottiePlayer {
  /** From the first frame on. */
  play(): void;
  /** Holds the present frame. */
  pause(): void;
  /** Goes on from there. */
  resume(): void;
}

export interface LottieProps {
  source: Animation;
  autoPlay?: boolean;
  /** On unless it is switched off. */
  loop?: boolean;
  /** Holds the animation at this share of its length, from 0 to 1. */
  progress?: number;
  /** "contain" when absent. */
  resizeMode?: 'cover' | 'contain';
  style?: StyleProp<ViewStyle>;
  ref?: Ref<LottiePlayer>;
}

/** Plays a Lottie animation. Screen readers skip it. */
export type LottieComponent = ComponentType<LottieProps>;
