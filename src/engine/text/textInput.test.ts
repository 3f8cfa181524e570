/*
 * Runs a text field on the real stage and checks which input it accepts, which events it reports
 * and how many characters it shows. Each test gets a fresh, empty field of 200 by 40 and an event
 * log.
 */
import { beforeEach, expect, test } from 'vitest';
import { click } from '../input/pointerInput';
import { stage } from '../node/stage';
import { TextArea, TextInput } from './textInput';

let field: TextInput;
let heard: string[];

beforeEach(() => {
  stage.removeChildren();
  field = stage.addChild(new TextInput());
  field.size(200, 40);
  heard = [];
  for (const event of ['input', 'focus', 'blur'] as const) {
    // Logs the text at the moment of the event, so an empty field gives "focus " with a trailing
    // space.
    field.on(event, heard, () => heard.push(`${event} ${field.text}`));
  }
});

// Filtering comes before cutting: "1a2b3c4" becomes "1234", then "123". Without a filter, an emoji
// still counts as one character.
test.each([
  ['0-9', 3, '1a2b3c4', '123'],
  ['^ ', 9, 'a b c', 'abc'],
  ['', 2, '😀中x', '😀中'],
  ['\\u4e00-\\u9fff', 9, 'ab中文1', '中文'],
])('"%s" and at most %d characters make "%s" to "%s"', (restrict, maxChars, typed, text) => {
  Object.assign(field, { restrict, maxChars });
  field.typed(typed);
  expect(field.text).toBe(text);
});

test("a word being composed doesn't count as text yet", () => {
  field.typed('ni', false);
  field.typed('你', true);
  expect(heard).toEqual(['input 你']);
});

test('listeners may shorten the text; only real changes are reported', () => {
  field.on('input', field, () => {
    field.text = field.text.slice(0, 2);
  });
  field.typed('abc');
  field.restrict = 'a-z';
  // Filtered to "ab", which equals the current text, so no second event follows.
  field.typed('ab1');
  expect(field.text).toBe('ab');
  expect(heard).toEqual(['input abc']);
});

test('the focus changes by taps, by code and when leaving the stage, unless the field is read-only', () => {
  field.editable = false;
  click(field);
  field.focus = true;
  expect(field.focus).toBe(false);
  field.editable = true;
  click(field);
  field.removeSelf();
  // Ignored, as the field is no longer displayed.
  field.focus = true;
  expect(heard).toEqual(['focus ', 'blur ']);
});

test("text that doesn't fit isn't drawn outside the field", () => {
  Object.assign(field, { fontSize: 20, text: '一二三四五六七八九十十一' });
  // At 20 pixels each, the eleventh character would end at 220, beyond the width of 200.
  expect(field.shownCount).toBe(10);
  const area = stage.addChild(new TextArea());
  Object.assign(area, { fontSize: 20, width: 60, height: 60, text: '一二三四五六七八九十' });
  expect(area.shownCount).toBe(6);
});
