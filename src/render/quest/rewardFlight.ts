/** Animation of a reward that flies to the bag or the player. */

import { Ease, handler, Image, Label, mainTimer, type Point, Tween } from '#engine';
import { RenderMgr } from '#logic/cmn/RenderMgr';

const MS = 800;
/** Above the tutorial's dark overlay. */
const ABOVE_THE_EVENING = 101;

/** Vertical progress at this share of the time: it rises first. */
export const fallen = (time: number) => {
  const u = (1 - Math.abs(1 - 2 * time)) / 2;
  return time - (1 - (1 - u) ** 5);
};

/** `count` is shown below the icon. */
export function flyHome(skin: string, delay: number, from: Point, to: Point, count?: string) {
  const image = new Image(skin);
  if (count) image.addChild(numberBelow(count));
  image.name = 'gain';
  image.mouseEnabled = false;
  image.zOrder = ABOVE_THE_EVENING;
  mainTimer.once(delay, image, takeOff, [image, from, to]);
}

function numberBelow(count: string) {
  const label = new Label(`+${count}`);
  return Object.assign(label, {
    fontSize: 28,
    color: '#fff3c8',
    stroke: 5,
    strokeColor: '#3b2212',
    y: 84,
  });
}

function takeOff(image: Image, from: Point, to: Point) {
  const way = { time: 0 };
  const follow = () => {
    const { time } = way;
    image.pos(from.x + (to.x - from.x) * time, from.y + (to.y - from.y) * fallen(time));
  };
  follow();
  RenderMgr.m_TpLay.addChild(image);
  const done = handler(image, image.removeSelf);
  Tween.to(way, { time: 1 }, MS, { ease: Ease.linear, update: handler(image, follow), done });
}
