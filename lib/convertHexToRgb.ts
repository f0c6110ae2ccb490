/** A hex color, "#RGB" or "#RRGGBB", with the given opacity. Other colors come back unchanged. */
export function convertHexToRgb(hex: string, alpha: number): string {
  const digits = /^#([0-9a-f]{3}|[0-9a-f]{6})$/i.exec(hex)?.[1];
  if (!digits) return hex;
  const size = digits.length / 3;
  const channels = [0, 1, 2].map(index =>
    Number.parseInt(digits.slice(index * size, (index + 1) * size).padEnd(2, digits[index]), 16),
  );
  return `rgba(${[...channels, alpha].join(', ')})`;
}
