// What players do by themselves.
import type { Behaviour } from './checkBehaviours';

export const media: Behaviour[] = [
  {
    rule: "The lock screen's buttons skip 10 seconds unless the app says otherwise.",
    files: {
      'expo-audio/ios/MediaController.swift': '8e0b972ef7548b17',
      'expo-audio/android/src/main/java/expo/modules/audio/service/SeekInterval.kt': 'dfc9084fa0ef0463',
    },
  },
  {
    rule: 'An iPhone refuses to play in the background what its silent switch turns off.',
    files: {
      'expo-audio/ios/AudioUtils.swift': 'b78865fa35bcc5b3',
    },
  },
  {
    rule: "Android reports a video's time while it is paused, too.",
    files: {
      'expo-video/android/src/main/java/expo/modules/video/IntervalUpdateClock.kt': 'b5493a0ae02778a3',
    },
  },
  {
    rule: 'At its end, a video is idle on Android, and still ready on an iPhone.',
    files: {
      'expo-video/android/src/main/java/expo/modules/video/player/VideoPlayer.kt': '1d56ccd1c5483ff4',
      'expo-video/ios/VideoPlayerObserver.swift': '239298c5c6f7e1ec',
    },
  },
];
