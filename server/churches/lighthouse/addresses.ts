// Where things are and how people are reached, for all texts of this church.

export const harbour = '14 Wharf Street, Port Merrin, B0U 1L0';
export const hillside = '3 School Road, Port Merrin, B0U 1L4';
export const office = { phone: '902-555-0110', email: 'office@lighthousechurch.example' };

/** A page or a file of the church's web site, which this server answers. */
export const sitePath = (path: string) => `/sites/lighthouse/${path}`;

/** The way to somebody of the team: e-mail, phone and a card for the phone's contacts. */
export const reach = (firstName: string, lastFour: string) =>
  ({
    email: `${firstName}@lighthousechurch.example`,
    phone: `902-555-${lastFour}`,
    saveContact: true,
  }) as const;
