// The source format of what groups need.
import type { When } from '@/server/content/source';

export interface NeedSource {
  group: string;
  name: string;
  /** One paragraph. */
  text: string;
  coordinator: string;
  isPublic?: boolean;
  /** What is needed when, such as 'Saturday in 2 weeks', and who has taken it. */
  items: [name: string, when: When, takenBy?: string][];
}
