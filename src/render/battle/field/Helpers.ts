/** Helpers wait beside the battlefield and replace fighters when the record says so. */

import type { Node } from '#engine';
import type { pbAssistReplace } from '#netData';
import { EffUtils } from '../../eff/EffUtils';
import type { FProcMgr } from '../FProcMgr';
import type { RTFightStage } from '../runtime/RTFightStage';
import type { Entry } from './Fighters';
import { headPicture } from './names';

/**
 * Timeline of the entrance in ms: call, the helper's sign lights up and disappears, smoke, the
 * helper runs in.
 */
const Time = { sign: 1000, leaves: 1500, smoke: 1800, runs: 2100 };
const AHEAD = 100;
/** Width of a waiting helper's head, including the gap. */
const HEAD = 44;

export class Helpers {
  private waiting: Entry[] = [];

  constructor(private readonly field: FProcMgr) {}

  /** Shows the waiting helpers of each side. */
  draw(waiting: Entry[]) {
    this.waiting = waiting;
    const { imgMyAlters, imgFoeAlters, listMyAlters, listFoeAlters } = this.field.view!;
    for (const [box, list, isOwn] of [
      [imgMyAlters, listMyAlters, true],
      [imgFoeAlters, listFoeAlters, false],
    ] as const) {
      const heads = waiting.filter(({ isplayerteam }) => !!isplayerteam === isOwn).map(headOf);
      box.visible = heads.length > 0;
      list.array = heads;
      // Aligned with the head of their side.
      if (!isOwn) list.x = list.width - heads.length * HEAD;
    }
  }

  /** Replaces a fighter by a helper. Always calls `arrived`, even if that fails. */
  enter(change: pbAssistReplace, arrived: () => void) {
    const { field } = this;
    const place = field.fighters.relieve(change);
    if (!place) return arrived();
    const helper = field.GetCard(change.assisttmpid)!;
    place.root.visible = false;
    this.others(place, (one) => one.model?.m_RoleAni.pause());

    const { boxHighEffLayer: layer, imgMyAlters, imgFoeAlters } = field.view!;
    const isOwn = !place.isFoe;
    EffUtils.playSkRtEff(layer, isOwn ? '1173' : '1174').pos(isOwn ? 350 : 400, 800);
    field.RunTimer(Time.sign, this, this.light, [isOwn ? imgMyAlters : imgFoeAlters]);
    field.RunTimer(Time.leaves, this, this.leave, [helper]);
    field.RunTimer(Time.smoke, this, this.smoke, [place]);
    field.RunTimer(Time.runs, this, this.run, [place, arrived]);
  }

  private light(sign: Node) {
    const layer = this.field.view!.boxHighEffLayer;
    const middle = sign.localToGlobal({ x: 19, y: 19 });
    const { x, y } = layer.globalToLocal(middle);
    EffUtils.playSkRtEff(layer, '1170').pos(x, y);
  }

  private leave(helper: Entry) {
    this.draw(this.waiting.filter((one) => one !== helper));
  }

  private smoke(place: RTFightStage) {
    const layer = this.field.view!.boxHighEffLayer;
    const { x, y } = place.pointOn(layer, -AHEAD, 0);
    layer.addChildAt(EffUtils.playSkRtEff(layer, '1172').pos(x, y), 0);
    EffUtils.playSkRtEff(layer, '1171').pos(x, y).zOrder = 2;
  }

  private run(place: RTFightStage, arrived: () => void) {
    place.root.visible = true;
    const ms = place.enter(0, AHEAD);
    this.field.RunTimer(ms, this, this.here, [place, arrived]);
  }

  private here(place: RTFightStage, arrived: () => void) {
    this.others(place, (helper) => {
      helper.model?.m_RoleAni.resume();
      helper.stand();
    });
    arrived();
  }

  private others(place: RTFightStage, then: (one: RTFightStage) => void) {
    for (const one of this.field.getAllLiveStage) if (one !== place) then(one);
  }
}

const headOf = ({ cardid }: Entry) => ({ icon: headPicture(cardid) });
