// What Northgate's names are made of.

const words = (text: string) => text.split(/\s+/).filter(Boolean);
/**
 * For names that contain spaces. Line breaks and indentation are trimmed away around each name,
 * but empty parts are kept, so a comma after the last entry would add an empty name.
 */
const phrases = (text: string) => text.split(',').map(it => it.trim());

/** Every book of the Bible with its number of chapters. */
export const books = phrases(`
  Genesis 50, Exodus 40, Leviticus 27, Numbers 36, Deuteronomy 34, Joshua 24, Judges 21, Ruth 4, 1 Samuel 31,
  2 Samuel 24, 1 Kings 22, 2 Kings 25, 1 Chronicles 29, 2 Chronicles 36, Ezra 10, Nehemiah 13, Esther 10, Job 42,
  Psalm 150, Proverbs 31, Ecclesiastes 12, Song of Songs 8, Isaiah 66, Jeremiah 52, Lamentations 5, Ezekiel 48,
  Daniel 12, Hosea 14, Joel 3, Amos 9, Obadiah 1, Jonah 4, Micah 7, Nahum 3, Habakkuk 3, Zephaniah 3, Haggai 2,
  Zechariah 14, Malachi 4, Matthew 28, Mark 16, Luke 24, John 21, Acts 28, Romans 16, 1 Corinthians 16,
  2 Corinthians 13, Galatians 6, Ephesians 6, Philippians 4, Colossians 4, 1 Thessalonians 5, 2 Thessalonians 3,
  1 Timothy 6, 2 Timothy 4, Titus 3, Philemon 1, Hebrews 13, James 5, 1 Peter 5, 2 Peter 3, 1 John 5, 2 John 1,
  3 John 1, Jude 1, Revelation 22
`).map(book => ({ name: book.replace(/ \d+$/, ''), chapters: Number(/\d+$/.exec(book)) }));

/**
 * Split at whitespace, so every entry has to be a single word; "Car park" would become two entries
 * here and belongs in a list made with `phrases`.
 */
export const things = words(`
  Well Wall Gate Road River Bread Cup Lamp Seed Field Vine Tent Altar Stone Coat Crown Door Table Net Boat Storm
  Garden Tower Bridge Shepherd Stranger Widow Prophet King Servant Judge Neighbour Brother Daughter Guest Debt Promise
  Covenant Silence Song Harvest Desert Mountain Valley Threshold Candle Mirror Key Letter Ladder Ring Staff Sling
  Basket Fire Cloud Star Morning Evening Sabbath
`);

/**
 * A hyphen doesn't split, which keeps "Upside-Down" as one entry. The line breaks count as
 * whitespace like the spaces do, so the rows can be wrapped anywhere.
 */
export const qualities = words(`
  Borrowed Broken Costly Crooked Daily Empty Enduring Faithful Forgotten Foreign Gentle Hidden Honest Hungry
  Impatient Inherited Last Living Lost Narrow New Open Ordinary Patient Plain Quiet Reluctant Restless Sacred Second
  Secret Shared Simple Small Steady Stubborn Sudden Sure Surprising Tired Troubled Unexpected Unfinished Unlikely
  Unlocked Unseen Unwelcome Upside-Down Waiting Wakeful Weary Whole Wide Wounded
`);

/**
 * There are 23 entries, a prime number, so `cycle` reaches all of them with any step that isn't a
 * multiple of 23.
 */
export const deeds = words(`
  Building Carrying Choosing Crossing Entering Finding Following Guarding Holding Keeping Leaving Losing Mending
  Naming Opening Passing Reaching Remembering Returning Seeking Sharing Trusting Watching
`);

/**
 * Picked by position, not by name: message 1 in messages.ts takes entry 7 and message 2 entry 14.
 * Adding, removing or moving a name therefore gives other hosts to existing messages.
 */
export const firstNames = words(`
  Abel Ada Agnes Amara Amos Ana Andre Anita Arun Beatrice Bianca Calvin Carmen Cedric Chidi Clara Colin Cora Curtis
  Dalia Damian Delia Dennis Dorothy Edith Edwin Elena Elias Ellis Emeka Esther Farah Felix Fiona Frances Gloria Grant
  Greta Hannah Hector Helen Hugo Ida Imani Ingrid Irene Isaac Ivan Jasmin Joanna Joel Jonas Judith Julian Karen Kofi
  Lara Leon Leticia Lionel Lucia Mabel Malik Marcus Marta Mei Miriam Moses Nadia Naomi Nelson Nina Oscar Otis Pearl
  Percy Priscilla Rafael Rebecca Rhoda Roman Rosa Ruben Sadie Samuel Selma Simon Sofia Stella Tamar Thelma Tobias
  Vera Victor Wanda Winston Yusuf Zoe
`);

/**
 * The 109 entries are a prime number, so the step of 11 in messages.ts passes through all of them
 * before a last name comes back. Another length could share a factor with the step and leave names
 * out.
 */
export const lastNames = words(`
  Abara Abbott Acosta Adler Ahmed Alvarez Asante Baker Banerjee Barros Bauer Bell Berger Blackwood Boateng Brandt
  Calloway Cardoso Castillo Chandra Cho Clarke Coleman Cruz Dawson Desai Diaz Doyle Drummond Eklund Ellison Espinoza
  Farrell Ferreira Finch Fletcher Foster Fraser Garcia Ghosh Gordon Graves Greenwood Haas Hakimi Hale Hammond Harlow
  Hayashi Hayes Hoffman Holloway Ibrahim Iyer Jansen Jennings Kamara Kaplan Keller Kim Kowalski Lambert Larsen Lawson
  Lindqvist Lopez Mahoney Marsh Mbeki McKenna Medina Mendes Mercer Molina Moreau Mukherjee Nakamura Ndiaye Nguyen
  Norris Novak Obi Okoro Olsen Ortega Osei Palmer Park Patel Pereira Quinn Ramirez Reyes Rosen Santos Sato Schultz
  Silva Singh Sorensen Tanaka Torres Vargas Walsh Weber Whitaker Yilmaz Young Zhang
`);

/**
 * The step of 3 in messages.ts shares no factor with the 40 streets, so 40 messages in a row have
 * 40 different ones. Message 13 takes the last entry, and message 14 wraps around to 42 % 40 = 2,
 * "Beacon Street".
 */
export const streets = phrases(`
  Alder Street, Ashbury Lane, Beacon Street, Birch Avenue, Bridge Street, Canal Street, Cedar Street, Chestnut Road,
  Clement Street, Cooper Lane, Dover Road, Elm Terrace, Fairview Avenue, Ferry Lane, Foundry Street, Garnet Street,
  Grove Road, Hazel Court, Highgate Avenue, Juniper Street, Kingsley Road, Laurel Street, Linden Avenue, Maple Road,
  Market Street, Mill Lane, Oakfield Road, Orchard Street, Pine Terrace, Quarry Road, Rowan Street, Station Road,
  Sycamore Avenue, Tanner Street, Union Street, Vine Street, Walnut Street, Water Lane, Weaver Street, Willow Road
`);

/**
 * The length matters as much as the names. Because it differs from that of `gatherings`, message
 * 40 starts the gatherings again but is already at "Southgate", so its title is new. With 40
 * districts the same 40 titles would come round again and again.
 */
export const districts = phrases(`
  Abbey Park, Ashgrove, Bellfield, Brickworks, Canal Side, Carter Hill, Clayton, Copper Mill, Cornmarket, Eastgate,
  Elmwood, Fairmount, Five Corners, Foxley, Garden City, Gasworks, Greenbank, Hallam, Harrow Green, Hightown,
  Ironbridge, Kingsmead, Lark Hill, Linden Park, Little Venice, Long Acre, Lower Weir, Marlowe, Meadowside, Millbrook,
  New Docks, North Common, Old Town, Orchard Park, Parkside, Queensway, Railway Terrace, Riverside, Rosehill,
  Saltmarket, Southgate, Spring Gardens, Stonebridge, Tannery Row, The Heights, Union Square, Upper Weir, Westfield,
  Whitechurch, Windmill Hill
`);

/**
 * Apostrophes are fine inside the backticks, but a comma always ends a name. Changing the number
 * of entries changes after how many messages the titles in messages.ts repeat; 40 and 50 give 200.
 */
export const gatherings = phrases(`
  Enquirers' supper, Bible study, Blood drive, Board game night, Book table, Breakfast, Carol rehearsal, Chess club,
  Choir practice, Clothes swap, Community lunch, Conversation class, Craft morning, Debt advice, Dinner for eight,
  Film night, First aid course, Food bank, Football, Garden day, Grief circle, Homework club, Hymn evening,
  Job clinic, Knitting circle, Marriage evening, New parents' coffee, Night of prayer, Open house, Parents and toddlers,
  Pensioners' tea, Picnic, Repair shop, Running group, Seekers' evening, Street clean-up, Visiting team, Welcome dinner,
  Women's breakfast, Youth night
`);

/**
 * serving.ts makes positions from each of these names, and its turns are written out for "Door",
 * so that entry can't be renamed here alone. The digits in "Children up to 3" are part of the
 * name, unlike the chapter numbers in `books`.
 */
export const teams = phrases(`
  Band, Bookshop, Camera, Car park, Catering, Children up to 3, Children from 4, Choir, Cleaning, Counselling,
  Debt advice, Door, Elders, Finance, First aid, Flowers, Food bank, Garden, Home groups, Hospital visits,
  Information desk, Interpreters, Library, Lights, Missions, Prayer, Prison visits, Sound, Sunday school, Youth
`);

/** The list over and over again. */
export const cycle = <T>(list: readonly T[], index: number): T => list[index % list.length]!;
