/*
 * Plays presses on a repeating button and the gradual reveal of a text against a timer advanced by
 * hand. Callbacks append to `heard`, and the joined entries show both what ran and in which order.
 */
import { beforeEach, expect, test } from 'vitest';
import { handler, mainTimer, Pointer, stage } from '#engine';
import { MDownBtn } from './MDownBtn';
import { TickLab } from './TickLab';

beforeEach(() => stage.removeChildren());

test('a button repeats its action while it is held, and then it was no click', () => {
  const pointer = new Pointer(stage);
  const heard: string[] = [];
  const button = stage.addChild(new MDownBtn()).size(80, 80);
  button.downHandler = handler(heard, () => heard.push('again'));
  button.clickHandler = handler(heard, () => heard.push('click'));
  const hold = (ms: number, end = () => pointer.up()) => {
    // Empties the array in place, because the handlers hold on to this same array.
    heard.length = 0;
    pointer.down(40, 40);
    for (let at = 0; at < ms; at += 50) mainTimer.advance(50);
    end();
    // Leaves time after the release, so that a repetition that wrongly continues would be
    // recorded.
    mainTimer.advance(500);
    return heard.join(' ');
  };
  expect(hold(300)).toBe('click');
  expect(hold(950)).toBe('click');
  expect(hold(1350)).toBe('again again again again');
  // Leaving the button ends the repetition, and no click follows.
  expect(hold(1100, () => pointer.move(400, 400))).toBe('again again');
  pointer.up();
  button.downHandler = handler(button, () => {
    heard.push('last');
    // Disabling the button from its own handler must stop further repetitions and suppress the
    // click.
    button.disabled = true;
  });
  expect(hold(1350)).toBe('last');
});

test('a text is written sign by sign, and its end is told once', () => {
  const label = stage.addChild(new TickLab());
  const heard: string[] = [];
  const write = (text: string) => {
    heard.length = 0;
    const note = () => heard.push(`${label.shownCount}`);
    label.tickText(
      text,
      handler(heard, () => heard.push('end')),
      handler(heard, note),
    );
  };
  // Phones that save power show 30 frames a second.
  const wait = (ms: number) => {
    for (let at = 0; at < ms; at += 33) mainTimer.advance(33);
    return heard.join(' ');
  };
  write('你好吗');
  // Four steps of 33 ms make 132, enough for the ticks due at 50 and 100.
  expect([label.shownCount, wait(100)]).toEqual([0, '1 2']);
  expect(wait(200)).toBe('1 2 3 end');
  write('你好吗');
  // The text is already complete, so the first tick finds nothing to reveal and reports the end.
  expect(wait(50)).toBe('end');
  write('再见');
  wait(50);
  label.endTick();
  expect([label.shownCount, wait(150)]).toEqual([Number.POSITIVE_INFINITY, '1 end']);
  write('早');
  // Returning to the stage clears the timer without calling `done`, so not even the end is heard.
  label.removeSelf();
  stage.addChild(label);
  expect([label.shownCount, wait(150)]).toEqual([Number.POSITIVE_INFINITY, '']);
});
