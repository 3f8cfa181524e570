/**
 * The battlefield of the tea party. The three companions stand behind the boss and wave from time
 * to time.
 */

import { combatTimer, create } from '#engine';
import { InsMapType } from '#enmu/InsMapType';
import { FProcMgr } from '../battle/FProcMgr';
import { RoleBase } from '../role/RoleBase';

const MODELS = [50001, 50002, 50003];
const HEIGHT = 150;
const DISTANCE = 96;
const WAVE_MS = 10_000;

export class FlayGirlCombat extends FProcMgr {
  private readonly friends: RoleBase[] = [];

  override MgrInit() {
    this.playsOn(InsMapType.IMT_MeiRen);
  }

  override Opened() {
    super.Opened();
    const { BeautyModel, ani7 } = this.uiView!;
    for (const [i, model] of MODELS.entries()) {
      const friend = BeautyModel.addChild(create(RoleBase, { arModels: [model] }));
      friend.tall = HEIGHT;
      // Centres the three on the middle one: the positions are -96, 0 and 96.
      friend.pos((i - 1) * DISTANCE, 0);
      friend.changeDir(1);
      this.friends.push(friend);
    }
    // Plays once at the opening, because the loop below is only for the repetitions every ten
    // seconds.
    ani7.play(0, false);
    combatTimer.loop(WAVE_MS, this, this.wave);
  }
  override Closed() {
    super.Closed();
    combatTimer.clear(this, this.wave);
    // The splice empties the list while handing over its figures, so each is destroyed once and
    // the next opening starts with an empty list.
    for (const friend of this.friends.splice(0)) friend.destroy();
  }
  private wave() {
    this.uiView!.ani7.play(0, false);
  }
}
