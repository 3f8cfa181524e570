/** The field of the tea party. The three friends stand behind their host, and wave now and then. */

import { combatTimer, create } from '#engine';
import { InsMapType } from '#enmu/InsMapType';
import { FProcMgr } from '../battle/FProcMgr';
import { RoleBase } from '../role/RoleBase';

const FRIENDS = [50001, 50002, 50003];
const TALL = 150;
const STEP = 96;
const WAVE_MS = 10_000;

export class FlayGirlCombat extends FProcMgr {
  private readonly friends: RoleBase[] = [];

  override MgrInit() {
    this.playsOn(InsMapType.IMT_MeiRen);
  }

  override Opened() {
    super.Opened();
    const { BeautyModel, ani7 } = this.uiView!;
    for (const [at, model] of FRIENDS.entries()) {
      const friend = BeautyModel.addChild(create(RoleBase, { arModels: [model] }));
      friend.tall = TALL;
      friend.pos((at - 1) * STEP, 0);
      friend.changeDir(1);
      this.friends.push(friend);
    }
    ani7.play(0, false);
    combatTimer.loop(WAVE_MS, this, this.wave);
  }
  override Closed() {
    super.Closed();
    combatTimer.clear(this, this.wave);
    for (const friend of this.friends.splice(0)) friend.destroy();
  }
  private wave() {
    this.uiView!.ani7.play(0, false);
  }
}
