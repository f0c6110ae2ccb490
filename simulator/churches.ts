// The demo server's churches. Their ids are derived from their keywords.

export interface DemoChurch {
  id: string;
  keyword: string;
  name: string;
  about: string;
}

export const churches: DemoChurch[] = [
  {
    id: '0ebe53fc-820a-5447-a800-0188d39bfda9',
    keyword: 'lighthouse',
    name: 'Lighthouse Church',
    about: 'Three campuses, seven tabs',
  },
  {
    id: 'cf185b44-b088-5372-a248-a3f608130782',
    keyword: 'meadow',
    name: 'Meadow Church',
    about: 'Small: a single tab',
  },
  {
    id: 'fd1cf5e2-71fd-5c5f-aaef-b1c95aaf7996',
    keyword: 'grace',
    name: 'Grace Church',
    about: 'The one in Wexley',
  },
  {
    id: '55bd3642-99dd-5392-a009-c8d9cbd03f67',
    keyword: 'gracehill',
    name: 'Grace Church',
    about: 'The one in Otter Hill',
  },
  {
    id: '27c72565-668b-5572-a9ae-419e17095ea6',
    keyword: 'northgate',
    name: 'Northgate Church',
    about: 'Large: 20,000 items',
  },
];

/** The list "Talks" of Lighthouse Church. */
export const lighthouseTalks = 'e994bc23-226e-553f-ae85-5866c40863c7';
