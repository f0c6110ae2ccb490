import { render, screen, userEvent } from '@testing-library/react-native';
import { Article } from './Article';
import type { ArticleBlock } from './articleBlock';

const textOf = (node: unknown): string => {
  if (!node || typeof node === 'string') return (node as string) ?? '';
  const children = Array.isArray(node) ? node : (node as { children: unknown }).children;
  return Array.isArray(children) ? children.map(textOf).join('') : '';
};

const link = { type: 'link', text: 'the terms' } as const;

test.each<[string, ArticleBlock[], string, number]>([
  ['nothing', [], '', 0],
  ['a title without text', [{ type: 'title' }], '', 0],
  ['an unknown block', [{ type: 'table' } as never], '', 0],
  ['an empty paragraph, which keeps its room', [{ type: 'paragraph' }], '', 1],
  ['a link without text', [{ type: 'link' }], 'Link', 1],
  ['a bullet point', [{ type: 'bulletpoint', text: 'First' }], '•First', 1],
  ['runs rather than text', [{ type: 'paragraph', text: 'No', contents: [link] }], 'the terms', 1],
  [
    'runs of known and unknown kinds',
    [
      {
        type: 'paragraph',
        contents: [
          { type: 'text', text: 'Read' },
          link,
          { type: 'image' } as never,
          { type: 'text', text: 'now' },
        ],
      },
    ],
    'Read the terms  now',
    1,
  ],
])('%s', (_, data, text, blocks) => {
  render(<Article data={data} />);
  const article = screen.toJSON();
  expect(textOf(article)).toBe(text);
  expect((article as { children: unknown[] | null }).children ?? []).toHaveLength(blocks);
});

test('a link is given the navigation, unless it is disabled', async () => {
  const onPress = jest.fn();
  render(
    <Article
      navigation="stack"
      data={[
        { type: 'paragraph', contents: [{ ...link, onPress }] },
        { type: 'link', text: 'later', onPress, isLinkDisabled: true },
      ]}
    />,
  );
  await userEvent.press(screen.getByRole('link', { name: 'the terms' }));
  await userEvent.press(screen.getByRole('link', { name: 'later', disabled: true }));
  expect(onPress.mock.calls).toEqual([['stack']]);
});
