// Texts that may be fainter than WCAG's level AA asks for, as pairs of colors.

const palette = [
  // Side notes, such as the caption of a figure or the date of a message.
  '#757575 on #f7f7f8',
  '#737478 on #f5f6fa',
  '#737478 on #f7f7f8',
  '#8c8c92 on #2c2c2e',
  // The same on the tint of an unread row.
  '#757575 on #e5f0ff',
  // Headings of sections in the settings and the profile. The rows below them say more.
  '#999999 on #f5f6fa',
  '#999999 on #f7f7f8',
  '#999999 on #ffffff',
  '#5e5e62 on #000000',
  '#74747a on #242528',
  '#6f6f74 on #1c1c1e',
  // Placeholders, and what is disabled.
  '#b2b2b2 on #f5f6fa',
  '#b2b2b2 on #f7f7f8',
  '#b2b2b2 on #ffffff',
  '#636366 on #000000',
  '#636366 on #1c1c1e',
  '#636366 on #242528',
  // A bookmarked item that no longer exists looks disabled.
  '#cccccc on #ffffff',
  '#4d4d4d on #1c1c1e',
  '#4d4d4d on #242528',
  // In dark mode, the colors for errors and success are the same on every surface.
  '#f6473c on #242528',
  '#f6473c on #391d1b',
  '#f6473c on #4f3232',
  '#f6473c on #55393a',
  '#ffffff on #f6473c',
  '#27a86c on #2d423a',
  // The blue of a church that sets no color: it is chosen for white, and in dark mode for the release look's cards.
  '#1173bc on #f0f0f0',
  '#148ae1 on #242528',
  '#148ae1 on #2c2c2e',
];

/** Stories pass fixed colors, to show that a component takes them. In the app, a church's own colors are there. */
const stories = [
  '#1fbba6 on #d3eded',
  '#1fbba6 on #d4edeb',
  '#1fbba6 on #f5f6fa',
  '#1fbba6 on #f7f7f8',
  '#1fbba6 on #ffffff',
  '#ffffff on #1fbba6',
  '#1173bc on #000000',
  '#1173bc on #1c1c1e',
  '#1173bc on #242528',
  '#1173bc on #2c2c2e',
  '#e51b00 on #000000',
  '#e51b00 on #1c1c1e',
  '#e51b00 on #242528',
  '#e51b00 on #f5f6fa',
  '#e51b00 on #f7f7f8',
  '#000000 on #e51b00',
  '#808080 on #ffffff',
  '#ffffff on #27a86c',
  '#009bdf on #e6e6e6',
  '#8c8c8c on #e6e6e6',
  '#f7f7f7 on #009bdf',
];

export const faintColors = [...palette, ...stories];
