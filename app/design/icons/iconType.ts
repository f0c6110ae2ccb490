/** The icon set that a name refers to: the icon fonts, or the vector icons in `svgIcons`. */
export const IconType = { UI: 'ui', SVG: 'svg' } as const;

export type IconType = (typeof IconType)[keyof typeof IconType];
