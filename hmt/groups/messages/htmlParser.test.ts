import { htmlParser } from './htmlParser';

test.each<[html: string, text: string, images?: string[]]>([
  ['one<br>two<br/> ', 'one\ntwo'],
  ['<p>one</p>\n<ul><li>two</li><li>three</li></ul><p>four</p>', 'one\ntwo\nthree\nfour'],
  ['&lt;b&gt; &amp; &quot;two&quot;', '<b> & "two"'],
  [
    'See <img><img src="/a.jpg" onerror="alert(1)"><a href="/">this</a><img src="/b.jpg">',
    'See this',
    ['/a.jpg', '/b.jpg'],
  ],
  ['Hi<script>alert(1)</script><style>b{}</style>!', 'Hi!'],
  ['', ''],
])('%j is the text %j', (html, text, images = []) => {
  expect(htmlParser.getTextAndImages(html)).toEqual({ text, images });
});
