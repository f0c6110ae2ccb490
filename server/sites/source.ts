// The source format of a demo church's own web site: pages and PDF documents.

export interface SitePage {
  title: string;
  /** Its name in the site's menu. */
  label: string;
  lead: string;
  /** The name of one of the church's pictures. */
  picture: string;
  /** What the picture shows. */
  alt: string;
  /** When, where and whom to ask. */
  facts: Record<string, string>;
  /** In the markup of an article. */
  article: string;
}

export type DocumentBlock =
  | { heading: string }
  | { text: string }
  /** Label and amount of each row; `total` is set in bold below them. */
  | { rows: [string, string][]; total?: [string, string] }
  /** Lines to fill in by hand. */
  | { blanks: string[] }
  /** `url` is a path on this server or a full address. */
  | { link: string; url: string };

export interface SiteDocument {
  title: string;
  subtitle: string;
  pages: DocumentBlock[][];
}

export interface Site {
  keyword: string;
  name: string;
  colour: string;
  accent: string;
  /** The lines at the foot of every page; the first one also goes on every page of a document. */
  footer: [string, ...string[]];
  /** By the last segment of their path. */
  pages: Record<string, SitePage>;
  /** By their file name. */
  documents: Record<string, SiteDocument>;
}
