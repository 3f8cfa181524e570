/*
 * Checks text formatting from the string table through to markup, comparing exact strings. The
 * first test loads the string table into shared state that the amount and numeral tests then read,
 * so the order of the tests matters.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { TableParser } from '#logic/tables/TableParser';
import { cStr, linkStr, RichTextUtils } from './RichTextUtils';
import { StrUtils } from './StrUtils';

test('amounts are empty before the tables are loaded', () => {
  expect(StrUtils.ShowCoinStr(5)).toBe('');
  new TableParser().parse(readFileSync('build/world/template/sgTabs'));
  expect(StrUtils.ShowCoinStr(5)).toBe('5');
});

// The replacer is a function, so "$&" has no special meaning, and a single pass leaves an inserted
// "&0&" unfilled.
test('parameters are inserted unchanged, whatever they contain', () => {
  const fill = (text: string, ...parameters: unknown[]) =>
    StrUtils.StrReplaceByParm(text, parameters);
  expect(fill('&1& beats &0&, &1& wins', 'Ann', 5)).toBe('5 beats Ann, 5 wins');
  expect(fill('&0& vs &1&', "$&$1$'", '&0&')).toBe("$&$1$' vs &0&");
});

// The columns differ in threshold and rounding: 99999 stays in digits in the first two but is
// floored to 9 units in the last. With decimals, toFixed rounds after the unit is chosen, hence
// 10000.00 of the smaller unit for 99999999.
test.each([
  [99999, '99999', '99999', '9万'],
  [100000, '10万', '10.00万', '10万'],
  [99999999, '9999万', '10000.00万', '9999万'],
  [100000000, '1亿', '1.00亿', '1亿'],
  [199999999, '1.9亿', '2.00亿', '1.9亿'],
])('the amount %i in short', (amount, short, withDecimals, currency) => {
  expect(StrUtils.ShowCoinStr(amount)).toBe(short);
  expect(StrUtils.ShowCoinStr(amount, 2)).toBe(withDecimals);
  expect(StrUtils.getCurrencyStr(amount)).toBe(currency);
});

test('small numbers in Chinese', () => {
  expect([0, 10, 12, 20, 35, 100].map(StrUtils.ToChinaNum)).toEqual([
    '零', '十', '十二', '二十', '三十五', '100',
  ]); // biome-ignore format: a line
});

/**
 * The defaults must equal those of FmtHtm, because most rows below rely on them.
 */
const run = (text: string, colour = '#5c3b38', size = 22) =>
  `<span style='color:${colour};font-size:${size}px'>${text}</span>`;

// Attributes count only at the start of a segment, each followed by a space, and a colour needs
// six hex digits. Anything else stays as text, without its braces.
test.each([
  ['plain', run('plain')],
  ['{c:ffe59e s:24 big} and small', run('big', '#ffe59e', 24) + run(' and small')],
  ['{s:30 c:ffe59e any order}', run('any order', '#ffe59e', 30)],
  ['one/n/ntwo', `${run('one')}<br/><br/>${run('two')}`],
  ['{i:ui/baseImg/new.png}', "<img src='ui/baseImg/new.png'></img>"],
  // Text that only looks like markup.
  ['hi: s:1 is c:ffe59e here', run('hi: s:1 is c:ffe59e here')],
  ["{c:red;x:url('a') no}", run("c:red;x:url('a') no")],
  ['{i:https://x.y/a.png}', run('i:https://x.y/a.png')],
  ['{i:../../a.png}', run('i:../../a.png')],
  ["{i:a.png' onerror='x}", run("i:a.png' onerror='x")],
])('the description %j', (text, markup) => {
  expect(StrUtils.FmtHtm(text)).toBe(markup);
});

test('descriptions keep existing markup', () => {
  const notice = JSON.stringify({ nID: 3, szSrcName: ["c:ff0000 {x|1}'>"], a: 's:1 i:2 /n' });
  const ready = linkStr(cStr('Ann: c:ff0000 hi/now', '#fff586', 18), `81?${notice}`);
  expect(StrUtils.FmtHtm(ready)).toBe(ready);
  // Braces or a "/n" inside plain text would be converted, so the link's data must not resemble
  // segment syntax.
  expect(ready.match(/href='([^']*)'/)![1]).not.toMatch(/[{}|"]|[csi]:/);
  // A description within a run inherits its colour.
  const run = RichTextUtils.span('a{c:ff0000 b}/nc', '#151515');
  // Inside a run the depth is 1, so "a" and "c" get no span of their own.
  expect(StrUtils.FmtHtm(run)).toBe(
    "<span style='color:#151515'>a<span style='color:#ff0000'>b</span><br/>c</span>",
  );
  expect(StrUtils.FmtHtm2(`${run}{c:ff0000 d}e`)).toBe(
    `<span>${StrUtils.FmtHtm(run)}<span style='color:#ff0000'>d</span>e</span>`,
  );
});

test("names can't add markup, and escaping them twice changes nothing", () => {
  const name = `<img src='x'>{c:ff0000 a|1}"&</span>`;
  const once = RichTextUtils.escape(name);
  expect(once).not.toMatch(/[<>'"{}|]/);
  expect(RichTextUtils.escape(once)).toBe(once);
  expect(cStr(name, '#151515')).toBe(`<span style='color:#151515'>${once}</span>`);
  expect(StrUtils.FmtHtm(`${once} joins`)).toBe(run(`${once} joins`));
  expect(cStr('a&nbsp;b', '#151515')).toContain('>a&nbsp;b<');
});

// Seven wide characters measure exactly 14 and fit; eight measure 16 and are cut to 12 before the
// dots.
test('names are measured, truncated, and stripped of server numbers', () => {
  expect(StrUtils.getCnStrLength('ab中')).toBe(4);
  expect(StrUtils.GetWithDots('七个字的名字啊')).toBe('七个字的名字啊');
  expect(StrUtils.GetWithDots('八个字的名字长了')).toBe('八个字的名字...');
  expect(StrUtils.leaveChangeName('s12 Ann')).toBe('Ann');
  expect(StrUtils.CutDot('Ann')).toBe('Ann');
});

test('banned words are found within texts, regardless of case', () => {
  // The trailing newline yields an empty entry, which must be dropped because every text includes
  // the empty string.
  StrUtils.setBanned('Gold Seller\r\nfool\n');
  expect(StrUtils.StrBanned('a GOLD SELLER')).toBe(true);
  expect(StrUtils.StrBanned('gold')).toBe(false);
});
