import { mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { takeTours } from './takeTours';

const folder = mkdtempSync(join(tmpdir(), 'tours-'));
afterAll(() => rmSync(folder, { recursive: true, force: true }));

test('a phone whose process ends too early fails the tour, and leaves no files', async () => {
  const log = jest.spyOn(console, 'log').mockImplementation();
  const temporary = jest.replaceProperty(process, 'env', { ...process.env, TMPDIR: folder });
  const bundle = join(folder, 'bundle.js');
  // Even with the code for success.
  writeFileSync(bundle, 'this.constructor.constructor("process.exit(0)")()');
  expect(await takeTours({ ios: bundle })).toBe(false);
  expect(log.mock.calls.join()).toMatch(/^ios {5}✗ the phone ended after 0 of \d+ steps, with 0/);
  expect(readdirSync(folder).filter(name => name.startsWith('phone-'))).toEqual([]);
  temporary.restore();
});
