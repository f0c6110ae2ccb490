import { readStack } from './report';

test.each([
  ['    at save (app/notes.ts:12:5)', 'save', 'app/notes.ts', 12, 5],
  ['    at http://localhost:4260/index.js:1:20', '<anonymous>', 'http://localhost:4260/index.js', 1, 20],
  ['    at save (address at index.android.bundle:1:400)', 'save', 'index.android.bundle', 1, 400],
  ['save@file:///main.jsbundle:3:9', 'save', 'file:///main.jsbundle', 3, 9],
])('"%s" is a place in the script', (line, MethodName, FileName, LineNumber, ColumnNumber) => {
  const stack = `Error: Nobody came at 10:30:00\n${line}\ncaused by: gone`;
  expect(readStack(stack)).toEqual([{ MethodName, FileName, LineNumber, ColumnNumber }]);
});
