// SVG path fragments for the symbols inside badges, relative to each symbol's center.
export const cross =
  'm4.24-8.49a3 3 0 0 1 4.24 4.24l-4.24 4.24 4.24 4.24a3 3 0 0 1-4.24 4.24l-4.24-4.24-4.24 4.24a3 3 0 0 1-4.24-4.24l4.24-4.24-4.24-4.24a3 3 0 0 1 4.24-4.24l4.24 4.24z';
export const check =
  'm-6.88-1.62 3.79 3.79 9.88-10.71a3 3 0 0 1 4.41 4.07l-12 13a3 3 0 0 1-4.33.09l-6-6a3 3 0 0 1 4.24-4.24z';
export const plus = 'm-3-9a3 3 0 0 1 6 0v6h6a3 3 0 0 1 0 6h-6v6a3 3 0 0 1-6 0v-6h-6a3 3 0 0 1 0-6h6z';
