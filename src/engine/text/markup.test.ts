/*
 * Compares parsed markup with the expected pieces, and checks that escaping and cutting produce
 * markup that parses back to the same content. Parsing is the yardstick throughout: escaped or cut
 * markup is judged by its pieces, not by its exact source.
 */
import { describe, expect, test } from 'vitest';
import { cutMarkup, escapeMarkup, type Piece, parseMarkup } from './markup';

/**
 * In the case of unsupported tags, `<span onclick='y'>` doesn't match the tag pattern and stays
 * within the surrounding text. `</span>` and `<a src='q'>` do match but are refused by the reader,
 * which is why they become pieces of their own.
 */
const cases: [name: string, markup: string, pieces: Piece[]][] = [
  [
    'inner looks win, outer ones come back',
    "<span style='color:#111111;font-size:20px'>a<span style='color:#222222'>b</span>c</span>d",
    [
      { text: 'a', color: '#111111', fontSize: 20 },
      { text: 'b', color: '#222222', fontSize: 20 },
      { text: 'c', color: '#111111', fontSize: 20 },
      { text: 'd' },
    ],
  ],
  ['breaks', 'a<br/>b<br>', [{ text: 'a' }, { text: '\n' }, { text: 'b' }, { text: '\n' }]],
  [
    'a link hands over its exact target',
    `<a href='{"id":1}?a&quot;&#123;&amp;amp;'><span style='color:#00f'>go</span></a>`,
    [{ text: 'go', link: '{"id":1}?a"{&amp;', color: '#00f' }],
  ],
  [
    'entities are read once, unknown ones stay',
    '&lt;b&gt; &amp;lt; &nbsp;&#20013;&#x6587; &hero; &#0; A&B',
    [{ text: '<b> &lt; \u00a0中文 &hero; &#0; A&B' }],
  ],
  [
    'what is no tag of ours is text, with its end',
    "1<2 & 3>2 <b>x</b> <span onclick='y'>z</span> <a src='q'>",
    [
      { text: "1<2 & 3>2 <b>x</b> <span onclick='y'>z" },
      { text: '</span>' },
      { text: ' ' },
      { text: "<a src='q'>" },
    ],
  ],
  [
    'a broken style changes nothing',
    "<span style='color:undefined;font-size:NaNpx'>a</span><span>b</span>",
    [{ text: 'a' }, { text: 'b' }],
  ],
  [
    'tags left open end with the text, and one that ends takes those in it along',
    "<span style='color:#111111'><a href='x'>a</span>b",
    [{ text: 'a', color: '#111111', link: 'x' }, { text: 'b' }],
  ],
  [
    'pictures',
    "<img src='ui/baseImg/星.png'></img><img src='a.png'/><img src='ui/baseImg/S+.png'/>x",
    [
      { text: '', picture: 'ui/baseImg/星.png' },
      { text: '', picture: 'a.png' },
      { text: '', picture: 'ui/baseImg/S+.png' },
      { text: 'x' },
    ],
  ],
];

test.each(cases)('%s', (_, markup, pieces) => expect(parseMarkup(markup)).toEqual(pieces));

// Entities are decoded before the path is checked, so `&#46;&#46;` is refused as "..", while "%2e"
// fails because a percent sign isn't an accepted character. The tag itself is still consumed, so
// nothing of it appears as text.
test.each([
  'http://a.b/c.png',
  '//a.b/c.png',
  '/c.png',
  'ui//c.png',
  '../c.png',
  'ui/../../c.png',
  'ui/%2e%2e/c.png',
  'ui/&#46;&#46;/c.png',
  'data:image/png;base64,AAAA',
  'ui\\c.png',
  'c.png?x=1',
  '',
])('no picture comes from "%s"', (path) => {
  expect(parseMarkup(`a<img src='${path}'></img>`)).toEqual([{ text: 'a' }]);
});

describe('making markup', () => {
  test('escaped text is displayed unchanged', () => {
    // Contains every character that gets escaped, and an entity that must not turn into a space.
    const name = `<a href='1'>{x|1}</a> & "b"&nbsp;`;
    expect(escapeMarkup(name)).not.toMatch(/[<>'"{}|]/);
    expect(parseMarkup(`<a href='${escapeMarkup(name)}'>${escapeMarkup(name)}</a>`)).toEqual([
      { text: name, link: name },
    ]);
  });

  test("the first characters keep their styles; line breaks don't count", () => {
    // Six characters count here: a, b, the picture, c, < and e. A count of 3 thus ends after the
    // picture with the line break kept, and 4 reaches into the link, which keeps its target.
    const markup =
      "<span style='color:#111111;font-size:20px'>ab</span><br/><img src='a.png'></img><a href='&quot;'>c&lt;</a>e";
    const first = (count: number) => parseMarkup(cutMarkup(markup, count));
    const whole = parseMarkup(markup);
    expect(first(99)).toEqual(whole);
    expect(first(1)).toEqual([{ ...whole[0], text: 'a' }]);
    expect(first(3)).toEqual(whole.slice(0, 3));
    expect(first(4)).toEqual([...whole.slice(0, 3), { text: 'c', link: '"' }]);
  });
});
