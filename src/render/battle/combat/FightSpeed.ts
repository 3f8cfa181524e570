/** Speed and pause of fights. The chosen speed is stored on the device. */

import { combatTimer, storage } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { resPath } from '#logic/loader/resTypes';
import { LT } from '#utils/StrUtils';
import type { Views } from '#views';
import { TipMsg } from '../../tips/TipMsg';

/** Scale of `combatTimer` for each speed. */
const SCALES = [1, 2];
const SKINS = ['1time.png', '2times.png'];
const TOLD = [200894, 200893];
const GO_ON = 100571;
const PAUSE = 100572;

const key = () => `${LoginDefine.s_LoginOnlyID}combatSpeed`;

export class FightSpeed {
  /** Index of the current speed; -1 until it is first applied. */
  now = -1;

  constructor(private readonly view: () => Views['zhandou3'] | undefined) {}

  /** Applies the stored speed, also after a pause. */
  restore() {
    this.apply(storage.getItem(key()) === '1' ? 1 : 0);
  }

  /**
   * Returns to normal speed when the player leaves, because the city and other panels use the same
   * clock.
   */
  rest() {
    combatTimer.scale = SCALES[0]!;
  }

  toggle() {
    if (this.now < 0) return;
    const speed = this.now ? 0 : 1;
    storage.setItem(key(), String(speed));
    this.apply(speed);
    TipMsg.messageLocal(TOLD[speed]!);
  }

  togglePause() {
    if (combatTimer.scale) combatTimer.scale = 0;
    else combatTimer.scale = SCALES[Math.max(0, this.now)]!;
    this.draw();
  }

  private apply(speed: number) {
    this.now = speed;
    combatTimer.scale = SCALES[speed]!;
    this.draw();
  }

  private draw() {
    const view = this.view();
    if (!view) return;
    const isPaused = !combatTimer.scale;
    view.imgSpeed.skin = resPath('uiAtlasClip', 'zhandou', SKINS[Math.max(0, this.now)]!);
    view.btnPause.label = LT(isPaused ? GO_ON : PAUSE);
    view.signPause.skin = `ui/signs/${isPaused ? 'goOn' : 'pause'}.png`;
    view.imgPause.visible = isPaused;
    view.imgGoOn.visible = isPaused;
  }
}
