/** Which icons a name stands for: those of the icon fonts, or the vector icons of `svgIcons`. */
export const IconType = { UI: 'ui', SVG: 'svg' } as const;

export type IconType = (typeof IconType)[keyof typeof IconType];
