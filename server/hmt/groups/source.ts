// The source format of what is written in groups.

export interface MessageSource {
  group: string;
  subject: string;
  /** As it was typed. */
  text: string;
  /** The text is HTML, as the web site's editor writes it. Its pictures have paths of this server. */
  isHtml?: boolean;
  /** Who wrote it; without a name, a visitor. */
  from?: string;
  daysAgo: number;
  /** Such as "19:40". */
  time: string;
  leadersOnly?: boolean;
  pinned?: boolean;
  locked?: boolean;
  /** Only who wrote it has read it. */
  isNew?: boolean;
  /** The names of pictures' folders. */
  pictures?: string[];
  /** Who answered what. The first eight come on the day after the message, the next on the day after that. */
  comments?: [name: string, text: string][];
}

/** For what is made by rule. */
export interface GroupPeople {
  name: string;
  /** Names, those of its leaders first. */
  people: string[];
}
