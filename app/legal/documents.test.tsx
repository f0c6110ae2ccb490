// Tests the legal documents as they are rendered.
import { fireEvent, render, screen } from '@testing-library/react-native';
import { settled } from '@/app/lists/settled.fake';
import { fakeLinks } from '@/platform/links/index.fake';
import { HtmlDocumentView } from './html/HtmlDocumentView';
import * as html from './html/legalScreens';
import { NeedHelp, WhoIsWendrel } from './text/helpScreens';
import * as text from './text/legalScreens';

beforeEach(fakeLinks.reset);

test.each([
  ['the privacy policy as typed text', text.PrivacyPolicy],
  ['the user agreement as typed text', text.UserAgreement],
  ['the privacy policy as HTML', html.PrivacyPolicy],
  ['the user agreement as HTML', html.UserAgreement],
])('%s says that it is a sample, and links only to made-up https and mail addresses', (_, Document) => {
  render(<Document />);
  expect(screen.getByText(/^Sample text\. No lawyer has reviewed it/)).toHaveStyle({ fontStyle: 'italic' });

  const links = screen.getAllByRole('link');
  for (const link of links) fireEvent.press(link);
  expect(fakeLinks.opened).toHaveLength(links.length);
  expect(
    fakeLinks.opened.filter(url => !/^(https:\/\/|mailto:[\w-]+@)[\w.-]+\.example(\/|$)/.test(url)),
  ).toEqual([]);
});

test.each([
  ['the sign-in help', NeedHelp],
  ['the page about the operator', WhoIsWendrel],
])('%s has no notes to the operator', (_, Document) => {
  render(<Document />);
  expect(screen.queryByText(/\[Operator/)).toBeNull();
});

test('a link that no app opens only logs a warning', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  fakeLinks.unknown = ['https://help.wendrel.example'];
  render(<NeedHelp />);
  fireEvent.press(screen.getByRole('link', { name: 'Visit the help center' }));
  await settled();
  expect(warn).toHaveBeenCalledTimes(1);
});

test('HTML keeps its headings, nested lists and line breaks, in the color of its section', () => {
  const source = `<section>
    <h2 class="ignored">Fish &amp; chips</h2>
    <div><b>TOPIC</b></div>
    <ul>
      <li>Outer<ul><li><b>Lead</b><br>inner</li></ul></li>
    </ul>
  </section>`;
  render(<HtmlDocumentView htmlSource={source} />);
  expect(screen.getByRole('heading', { name: 'Fish & chips' })).toBeOnTheScreen();
  expect(screen.getByRole('heading', { name: 'TOPIC' })).toBeOnTheScreen();
  expect(screen.getByText('Lead\ninner', { normalizer: it => it })).toHaveStyle({ color: '#4D4D4D' });
  expect(screen.getAllByText('•', { includeHiddenElements: true })).toHaveLength(2);
});
