// Formats a postal address as text.

export interface Address {
  street?: string | null;
  city?: string | null;
  state?: string | null;
  zip?: string | null;
}

/** The street on a line of its own, then city, state and zip. */
export const formatAddress = ({ street, city, state, zip }: Address): string =>
  [street && `${street} \n`, city, state && `, ${state}`, zip && ` ${zip}`].filter(Boolean).join('');
