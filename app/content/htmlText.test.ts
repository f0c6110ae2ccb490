import { htmlTextUtils } from './htmlText';

const { sanitize, stripHtml, truncateText, capitalizeFirstLetterOnly, stripDuplicateSpaceCharacters } =
  htmlTextUtils;

test.each([
  ['<p>A &amp; B</p><p>C</p>', 'A & B\nC'],
  ['a &amp;lt; b', 'a < b'],
  ['a&amp;nbsp;b', 'ab'],
  ['&copy; &#39;26 &frac12;', "© '26 ½"],
  ['<h1>Title</h1>Text', 'Title\nText'],
  ['one<br>two<script>alert("three")</script>', 'one\ntwo'],
  ['9 am<BR/>Main hall<br class="x">Harbour<hr>Free', '9 am\nMain hall\nHarbour\nFree'],
  ['<ul><li>Bread</li><li>Soup</li></ul>', 'Bread\nSoup'],
  ['<style>p { color: red }</style><P CLASS=x>Shouted</P>', 'Shouted'],
  ['1 < 2', '1 < 2'],
  ['<p>never closed', 'never closed'],
  ['', ''],
  [null, ''],
])('%j reads as %j', (html, text) => {
  expect(stripHtml(html)).toBe(text);
});

test('other tags can be allowed, and end their lines', () => {
  expect(stripHtml('one<br/>two<h2>three</h2>four', { allowedTags: ['br', 'h2'] })).toBe(
    'one\ntwothree\nfour',
  );
});

test.each([
  ['<a href="HTTPS://x.org" class="y" onclick="z()">x</a>', '<a href="HTTPS://x.org" class="y">x</a>'],
  ['<a href="javascript:alert(1)">x</a>', '<a>x</a>'],
  ['<a href="&#106;avascript:alert(1)">x</a>', '<a>x</a>'],
  ['<img src="x" onerror="y()"><p href="http://x.org">"x"</p>', '<img><p>&quot;x&quot;</p>'],
  ['<table><td>cell</td></table><head>no</head>', 'cell'],
  ['&lt;script&gt;', '&lt;script&gt;'],
])('%s is safe as %s', (html, safe) => {
  expect(sanitize(html)).toBe(safe);
});

test.each([
  ['ab cd', 5, 'ab...'],
  ['ab cd', 6, 'ab cd'],
  ['abcdefghij klm', 5, 'abcde...'],
  ['abcdefghijklm', 5, 'abcdefghijklm'],
  ['  ab cd  ', 6, 'ab cd'],
  [undefined, 5, ''],
])('%j in %i letters is %j', (text, length, shown) => {
  expect(truncateText(text, length)).toBe(shown);
});

test('letters and spaces are put in order', () => {
  expect(capitalizeFirstLetterOnly('vISA card')).toBe('Visa card');
  expect(stripDuplicateSpaceCharacters('a   b \n c')).toBe('a b \n c');
});
