// What the names and addresses of further people are made of.

const words = (text: string) => text.split(/\s+/).filter(Boolean);

/**
 * words() splits at spaces and line breaks alike, so the lines can be wrapped freely. Its filter
 * drops the empty strings that the breaks at both ends leave behind. A name with a space in it
 * would come out as two.
 */
export const firstNames = words(`
  Agnes Alistair Amy Angus Ann Arlene Ben Blair Brenda Bruce Cathy Charlotte Colin Dale Darlene Dawn Derek Donna
  Duncan Eileen Elsie Emma Erin Ewan Faye Fiona Garth George Gillian Glen Grace Graham Greta Harold Heather Hugh Ian
  Irene Isla Jack Janet Jean Joan Kate Keith Kirsten Lachlan Leah Lloyd Lucy Malcolm Margaret Marlene Maya Mona Murray
  Nancy Nathan Noah Olive Owen Pearl Peggy Ralph Reg Rita Roderick Ross Ruby Sadie Scott Sheila Stella Stuart Susan
  Tess Vernon Violet Walter Wilma
`);

/**
 * Some of these are also surnames of people written by hand, so a shared surname doesn't make a
 * family.
 */
export const lastNames = words(`
  Bourque Conrad Corkum Crouse Deveau Eisnor Feener Gaudet Haddad Hebb Knickle Lohnes Mader Mensah Naas Nguyen Oickle
  Pereira Publicover Rafuse Risser Ritcey Santos Schnare Singh Thibault Veinot Weagle Wentzell Whynot Wile Zinck
`);

/**
 * A plain list, since words() would cut 'Bank Street' in two.
 */
export const streets = [
  'Bank Street',
  'Breakwater Road',
  'Ferry Lane',
  'Hospital Road',
  'Kirk Hill',
  'Net Lane',
  'Orchard Road',
  'Rink Road',
  'School Road',
  'Tower Street',
  'Wharf Street',
];
