/** React Native's resize modes as values of CSS `object-fit`, which expo-image takes too. */
export const fits = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'scale-down' } as const;
