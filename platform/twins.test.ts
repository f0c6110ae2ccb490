// Checks the extensions of platform-specific files: Metro resolves `index.ts` before `index.web.tsx`, and
// would silently bundle the native implementation for the web.
import { readdirSync } from 'node:fs';

test('the halves of each twin end alike', () => {
  const files = readdirSync(__dirname, { recursive: true, encoding: 'utf8' });
  const halves = files.filter(file => /\.web\.tsx?$/.test(file));
  expect(halves.length).toBeGreaterThan(20);
  for (const half of halves) {
    const shared = half.replace('.web.', '.');
    const otherEnding = shared.endsWith('x') ? shared.slice(0, -1) : `${shared}x`;
    expect(files).not.toContain(otherEnding);
  }
});
