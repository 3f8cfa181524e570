import { beforeEach, describe, expect, test } from 'vitest';
import { Clock } from './clock';
import { Ease } from './ease';
import { handler } from './handler';
import { shake, Tween } from './tween';

let clock: Clock;
let card: { x: number; y: number };
let heard: string[];
const hear = (text: string) => handler(heard, () => heard.push(text));

beforeEach(() => {
  clock = new Clock();
  card = { x: 0, y: 0 };
  heard = [];
});

test('a tween reads its start values after the delay, follows its easing and ends exactly on the goal', () => {
  Tween.to(card, { x: 100 }, 100, { clock, delay: 50, ease: Ease.linear, done: hear('there') });
  clock.advance(40);
  card.x = 20;
  clock.advance(60);
  expect([card.x, Tween.isMoving(card)]).toEqual([60, true]);
  clock.advance(70);
  expect([card.x, Tween.isMoving(card), heard]).toEqual([100, false, ['there']]);
});

test('a tween from other values applies them immediately', () => {
  card.x = 10;
  Tween.from(card, { x: 50 }, 100, { clock, ease: Ease.linear });
  expect(card.x).toBe(50);
  clock.advance(50);
  expect(card.x).toBe(30);
});

test('restarted halfway, it still ends at the resting position', () => {
  card.x = 10;
  Tween.from(card, { x: 50, y: 8 }, 100, { clock });
  clock.advance(50);
  Tween.from(card, { x: 50 }, 100, { clock });
  clock.advance(200);
  expect(card).toEqual({ x: 10, y: 0 });
});

test('a node shown again while it was sliding out comes back', () => {
  Tween.to(card, { x: 100 }, 50, { clock });
  clock.advance(20);
  card.x = 0;
  Tween.from(card, { x: 100 }, 100, { clock });
  clock.advance(200);
  expect(card.x).toBe(0);
});

describe('all tweens of a target', () => {
  test('can be stopped at their current values without a callback', () => {
    Tween.to(card, { x: 100 }, 100, { clock, ease: Ease.linear, done: hear('x') });
    Tween.to(card, { y: 100 }, 200, { clock, ease: Ease.linear, done: hear('y') });
    clock.advance(50);
    Tween.clearAll(card);
    clock.advance(500);
    expect([card, heard]).toEqual([{ x: 50, y: 25 }, []]);
  });

  test('can be completed, also when their callbacks start new ones', () => {
    const breathe = (key: 'x' | 'y') => {
      heard.push(key);
      Tween.to(card, { [key]: 100 }, 100, { clock, done: handler(card, breathe, [key]) });
    };
    breathe('x');
    breathe('y');
    Tween.completeAll(card);
    expect([card, heard]).toEqual([{ x: 100, y: 100 }, ['x', 'y', 'x', 'y']]);
  });
});

test('a shaken node returns exactly to its position, also when shaken twice', () => {
  card = { x: 12.3, y: -4 };
  shake(card, 20, 300, clock);
  clock.advance(50);
  expect(card).not.toEqual({ x: 12.3, y: -4 });
  shake(card, 20, 300, clock);
  clock.advance(100);
  clock.advance(300);
  expect(card).toEqual({ x: 12.3, y: -4 });
});
