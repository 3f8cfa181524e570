/**
 * The place of a lord behind his side. He is half a figure that looks over the lower bar and comes
 * forward to cast. He has no plate, and nothing that happens to fighters touches him.
 */

import { combatTimer, Ease, type Node, Tween } from '#engine';
import type { RecordCret } from '#logic/data/RecordCret';
import { figureInFight } from '#logic/entity/lords';
import type { AniSK } from '../../eff/animate/AniSK';
import { EffUtils } from '../../eff/EffUtils';
import { RTFightStage } from './RTFightStage';

const MOVE_MS = 160;
/** Cross-fade into the cast. A motion only starts after it. */
const BLEND_MS = 40;
const FORWARD = { x: 30, size: 1.19 };
/** Rises from behind the bar while the fighters walk in. */
const ENTRANCE = { depth: 240, delay: 300, ms: 500 };

export class RTRelicS extends RTFightStage {
  override index = 10;

  private get relic(): Node {
    return this.getChildByName('relic')!;
  }
  override get root(): AniSK {
    return this.relic.getChildByName<AniSK>('eff')!;
  }
  override get ground(): AniSK {
    return this.root;
  }

  override attachCret(cret: RecordCret) {
    this.removeCret();
    this._cret = cret;
    const figure = EffUtils.playSkRtEff(
      this.relic,
      figureInFight(cret.templateId, cret.level ?? 1),
      'idle',
      true,
    );
    figure.name = 'eff';
    figure.clock = combatTimer;
    figure._stopDestroy = false;
  }

  override removeCret() {
    combatTimer.clearAll(this);
    if (this._cret) this.root.destroy();
    this._cret = undefined;
  }

  override enter(delay = ENTRANCE.delay): number {
    this.root.y = ENTRANCE.depth;
    const how = { clock: combatTimer, delay, ease: Ease.backOut };
    Tween.to(this.root, { y: 0 }, ENTRANCE.ms, how);
    return delay + ENTRANCE.ms;
  }

  /** Comes forward and casts. `MoveBefore` ends it. */
  cast() {
    const { root } = this;
    const { x, size } = FORWARD;
    root.crossing = BLEND_MS;
    root.play('cast', false);
    Tween.clearAll(root);
    root.y = 0;
    const how = { clock: combatTimer, ease: Ease.cubicOut };
    Tween.to(root, { x, scaleX: size, scaleY: size }, MOVE_MS, how);
  }

  override MoveBefore(delay: number): number {
    combatTimer.once(delay, this, this.initPosition);
    return MOVE_MS;
  }
  private initPosition() {
    const { root } = this;
    root.crossing = MOVE_MS;
    root.play('idle');
    Tween.clearAll(root);
    Tween.to(root, { x: 0, scaleX: 1, scaleY: 1 }, MOVE_MS, { clock: combatTimer });
  }

  override attachStatus() {}
  override restack() {}
  override deleteStatus() {}
  override setEnergy() {}
  override refreshHPNFury() {}
  override recoverStagePos() {}
}
