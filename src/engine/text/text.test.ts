/*
 * Covers plain labels from measuring to drawing. Layout results are read through sizes and
 * `characters`, which are up to date right after a property changes. Drawing is checked through
 * the quads of the display object, which the tests refresh by hand instead of waiting for a frame.
 * Fonts and the stage are shared by the tests, so the stage is emptied before each one.
 */
import { readFileSync } from 'node:fs';
import type { Container } from 'pixi.js';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { stage } from '../node/stage';
import { HBox } from '../ui/lineBox';
import { fonts } from './fonts';
import { Label } from './label';
import type { TextDisplay } from './textDisplay';
import type { TextNode } from './textNode';

/** A text with the given properties. At this size Chinese characters are 20 pixels wide. */
function make<T extends TextNode>(text: T, props: Partial<T>): T {
  // The given properties come last, so a test can replace the default size.
  return Object.assign(text, { fontSize: 20 }, props);
}

/** The text of each line. */
function linesOf(text: TextNode): string[] {
  const lines = new Map<number, string>();
  // Characters at the same height form a line. The map keeps the order of insertion, so the lines
  // come out in reading order.
  for (const { text: sign, y } of text.characters) lines.set(y, (lines.get(y) ?? '') + sign);
  return [...lines.values()];
}

/** The quads of a text, as passed to the rendering library. */
function sheetsOf(text: TextNode) {
  const { displayObject: display } = text as unknown as { displayObject: TextDisplay };
  // Brings the quads up to date with the latest changes before they are read. A character has four
  // vertices, hence the division below.
  display.refresh();
  return display.sheets.map(({ texture, color, attributeSize }) => ({
    texture,
    color: color & 0xffffff,
    signs: attributeSize / 4,
  }));
}

beforeEach(() => stage.removeChildren());

describe('measures', () => {
  test('are immediately correct after a change, also for surrounding nodes', () => {
    const row = new HBox();
    const name = row.addChild(make(new Label(), { text: '战力' }));
    const value = row.addChild(make(new Label(), { text: '128' }));
    expect([name.width, name.height, value.x]).toEqual([40, 25, 40]);
    name.text = '总战力';
    expect(value.x).toBe(60);
    name.fontSize = 30;
    // Three characters of 30 pixels make 90. The font's natural height at this size isn't whole
    // and is rounded up to 38.
    expect([value.x, row.height]).toEqual([90, 38]);
    name.letterSpacing = 5;
    // Spacing applies between characters, not after the last one: 90 + 2 × 5.
    expect(value.x).toBe(100);
    name.text = '';
    expect([name.width, name.height, value.x]).toEqual([0, 0, 0]);
  });

  test("are those of the text, regardless of the label's size", () => {
    const label = make(new Label('战力'), { width: 200, height: 100 });
    expect([label.width, label.textWidth, label.textHeight]).toEqual([200, 40, 25]);
    // NaN gives up the fixed width, so the measured one applies again.
    label.width = Number.NaN;
    expect(label.width).toBe(40);
  });

  test("respect the font's kerning", () => {
    const widthOf = (text: string) => make(new Label(text), { fontSize: 100 }).textWidth;
    // Each measured width is rounded up, which alone can make the sum one pixel larger. The margin
    // of 2 makes sure that the difference comes from kerning.
    expect(widthOf('AV')).toBeLessThan(widthOf('A') + widthOf('V') - 2);
    expect(widthOf('1111')).toBe(widthOf('8888'));
  });
});

test('a title is written in its own font only if that has all of its characters', async () => {
  fonts.setLetters('title', 'veltrin');
  const isOwn = (text: string) => fonts.forText('title', text) === fonts.get('title');
  // Nothing of the font has loaded yet, so its Chinese characters count as missing.
  expect(isOwn('日常任务')).toBe(false);
  await new FontFace('title', readFileSync('build/world/font/brush.woff2')).load();
  fonts.arrived('title');
  // Only Chinese characters are looked up, so "·" and digits don't matter; "嗯" isn't in this font
  // file.
  expect(['日常任务', '日常·12', '日常嗯'].map(isOwn)).toEqual([true, true, false]);
});

test('new visible texts are rendered before the next frame is drawn, some per frame', () => {
  const texts = [...'一二三四'].map((text) => stage.addChild(new Label(text)));
  texts[3]!.visible = false;
  const paintOf = (text: TextNode) =>
    (text as unknown as { displayObject: TextDisplay | null }).displayObject;
  const all = (stage as unknown as { displayObject: Container }).displayObject;
  const frames = Array.from({ length: 3 }, () => {
    // One round stands for a frame. `every` stops at the first preparation that still has work,
    // and the hidden fourth text is never rendered, so three rounds suffice.
    const isReady = [...stage.preparations].every((goOn) => goOn(all, 0));
    return [isReady, texts.filter((text) => paintOf(text)?.sheets.length).length];
  });
  expect(frames).toEqual([
    [false, 1],
    [false, 2],
    [true, 3],
  ]);
});

describe('lines', () => {
  // Five Chinese characters fit in 100 pixels. Where the next sign may not start a line, the break
  // moves back: "五" goes down together with "。". Spaces never cause a wrap, and a line break at
  // the very end adds no empty line.
  test.each([
    ['Chinese wraps anywhere', '一二三四五六七', ['一二三四五', '六七']],
    ['but no line starts with a full stop', '一二三四五。六', ['一二三四', '五。六']],
    ['or ends with an opening bracket', '一二三四「五六」', ['一二三四', '「五六」']],
    ['words stay whole', 'aaa bbb ccc ddd', ['aaa bbb ', 'ccc ddd']],
    ['unless they are too long', '一mmmmmmmm', ['一', 'mmmmm', 'mmm']],
    ['also after a space', ' 88888888888', [' ', '88888888', '888']],
    ['trailing spaces exceed the width', '一二三四五   六', ['一二三四五   ', '六']],
    ['line breaks are kept', '一\n二三四五六七\n', ['一', '二三四五六', '七']],
    ['a grapheme of several code points is one character', '一👨‍👩‍👧e\u0301', ['一👨‍👩‍👧e\u0301']],
  ])('%s', (_, text, lines) => {
    const label = make(new Label(text), { width: 100, wordWrap: true });
    expect(linesOf(label)).toEqual(lines);
    expect(label.textWidth).toBeLessThanOrEqual(100);
    expect(label.textHeight).toBe(25 * lines.length);
  });

  // Five characters would fit in a line, so plain wrapping would give 5 + 2 in the first case.
  // Breaking after the comma gives 3 + 4 instead.
  test.each([
    ['after a comma', '一二，三四五六', ['一二，', '三四五六']],
    ['unless that leaves a single character', '我你他我你，他', ['我你他', '我你，他']],
    ['or else into lines of similar length', '我你他我你他', ['我你他', '我你他']],
    ['but not within a word', '今天星星很亮', ['今天', '星星很亮']],
    ["a single line isn't broken", '一二，三', ['一二，三']],
  ])('what somebody says wraps %s', (_, text, lines) => {
    const label = make(new Label(text), { width: 110, wordWrap: true, evenLines: true });
    expect(linesOf(label)).toEqual(lines);
  });

  test("a text as wide as its label doesn't wrap; a narrower label makes it higher", () => {
    const label = make(new Label('Lv.99 战力 128,450'), { wordWrap: true });
    // The measured width is rounded up after subtracting a small tolerance, which the layout
    // grants again when it wraps. Without that, a label fitted to its own text could wrap.
    label.width = label.textWidth;
    expect(label.height).toBe(25);
    label.width -= 1;
    expect(label.height).toBe(50);
  });

  test('leading separates lines, the line height applies to each, and the text is aligned as a whole', () => {
    const label = make(new Label('一二\n三'), { width: 100, height: 100, leading: 6 });
    // Leading isn't added after the last line: 25 + 6 + 25.
    expect(label.textHeight).toBe(56);
    label.leading = 0;
    label.lineHeight = 30;
    expect(label.textHeight).toBe(60);
    const place = () => label.characters.map(({ x, y }) => [Math.round(x), y]);
    expect(place()).toEqual([
      [0, 0],
      [20, 0],
      [0, 30],
    ]);
    // The block is 60 high in 100, so it starts at 20. Lines are centred one by one: (100 − 40) /
    // 2 = 30 and (100 − 20) / 2 = 40.
    Object.assign(label, { align: 'center', valign: 'middle' });
    expect(place()).toEqual([
      [30, 20],
      [50, 20],
      [40, 50],
    ]);
    Object.assign(label, { align: 'right', valign: 'bottom' });
    expect(place()).toEqual([
      [60, 40],
      [80, 40],
      [80, 70],
    ]);
  });
});

describe('drawing', () => {
  test('all texts share one texture, whatever their size and colour', () => {
    const looks = [{}, { fontSize: 31, color: '#ff0000' }, { stroke: 4, bold: true, italic: true }];
    const labels = looks.map((look) => stage.addChild(make(new Label('文字 text'), look)));
    const textures = labels.flatMap(sheetsOf).map(({ texture }) => texture);
    expect(new Set(textures).size).toBe(1);
  });

  test("outlines are below all characters; spaces aren't drawn", () => {
    const props = { color: '#ff0000', stroke: 4, strokeColor: '#0000ff' };
    const label = stage.addChild(make(new Label('一 二'), props));
    // The outline's sheet comes first and is therefore below. Each sheet has two signs for three
    // characters, as the space gets no quad.
    const drawn = sheetsOf(label).map(({ color, signs }) => [color, signs]);
    // Blue, green, red: the library's own order.
    expect(drawn).toEqual([
      [0xff0000, 2],
      [0x0000ff, 2],
    ]);
  });

  test('emojis keep their own colours, or get that of the text on devices without any', () => {
    const label = stage.addChild(make(new Label('😀'), { color: '#00ff00' }));
    const [sheet] = sheetsOf(label);
    // Machines without any font that has emojis draw nothing.
    if (!sheet) return;
    const { texture, color } = sheet;
    const canvas: HTMLCanvasElement = texture.source.resource;
    const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height);
    // Compares red with blue in each pixel: they are equal throughout a colourless glyph. A
    // coloured one is tinted white, which leaves its colours as they are.
    const hasColors = data.some((red, at) => at % 4 === 0 && red !== data[at + 2]);
    expect(color).toBe(hasColors ? 0xffffff : 0x00ff00);
  });

  test('with `shownCount`, characters keep their positions in the whole text', () => {
    const label = stage.addChild(make(new Label('一二三\n四五'), { align: 'center' }));
    const whole = label.characters;
    label.shownCount = 4;
    expect(sheetsOf(label).map(({ signs }) => signs)).toEqual([4]);
    // The layout still covers the whole text, so centred lines don't shift while more characters
    // appear.
    expect(label.characters).toEqual(whole);
    label.shownCount = 0;
    expect(sheetsOf(label)).toEqual([]);
  });

  test('only happens on the stage and after a change', () => {
    const label = make(new Label('一'), {});
    const draw = vi.spyOn(label, 'draw');
    stage.addChild(label);
    sheetsOf(label);
    // Neither moving the label nor assigning the same text may cause another drawing; the colour
    // change below must.
    label.x = 5;
    label.text = '一';
    sheetsOf(label);
    expect(draw).toHaveBeenCalledTimes(1);
    label.color = '#ff0000';
    sheetsOf(label);
    expect(draw).toHaveBeenCalledTimes(2);
  });

  test("is repeated when the text's own font is loaded later", () => {
    const label = stage.addChild(make(new Label('一'), { font: 'brush' }));
    const before = sheetsOf(label)[0]!.texture;
    fonts.arrived('another');
    // The texture is compared by identity: the arrival of an unrelated font must leave it alone,
    // and that of the text's own font must replace it.
    expect(sheetsOf(label)[0]!.texture).toBe(before);
    fonts.arrived('brush');
    expect(sheetsOf(label)[0]!.texture).not.toBe(before);
  });
});
