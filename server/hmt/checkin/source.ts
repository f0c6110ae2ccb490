// The source format of gatherings, which exist so that there is something to check in to at any hour.

export interface GatheringSource {
  campus: string;
  /** For a position on a team, such as "Greeter", the position's name. */
  name: string;
  /** The youngest and the oldest child that it is for. */
  ages?: [from: number, to: number];
  /** The names of those whom it is for. Without ages and names, it is for every adult. */
  only?: string[];
  except?: string[];
  /** It is a turn on this team, which prints a label. */
  team?: string;
  /** People are in as soon as they choose it; else they show their barcode. */
  isInstant?: boolean;
  /** How many can come, and how many children one adult can look after. */
  places?: number;
  ratio?: number;
  /** Who is in already. They are only counted. */
  inside?: { adults: number; children: number };
  announcement?: { title: string; text: string[] };
  /** The panel can take its free places. */
  canFill?: boolean;
}
