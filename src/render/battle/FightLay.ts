/** Field of the campaign. */

import { classOf } from '#classes';
import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { campaign } from '#logic/entity/Campaign';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbQueryFightResultRet } from '#netData';
import type { MgrCmn } from '../MgrCmn';
import type { StoryStep } from './action/ActionStory';
import { preloadTalk, takeStory } from './combat/roadTalk';
import { FProcMgr } from './FProcMgr';
import type { Instance } from './MgrFightRec';

export class FightLay extends FProcMgr {
  private _prevFight = false;
  private story: readonly StoryStep[] = [];

  override MgrInit() {
    this.playsOn(InsMapType.IMT_ZhengZhan);
  }

  protected override endScreen(hasWon: boolean): MgrCmn {
    return hasWon ? classOf('LayFightZhengZhan').getMe() : super.endScreen(false);
  }

  /** Loads the stage's dialogue, which plays only in its first fight. */
  override OnPlayFightStart() {
    const isFought = this.isOpen && !this.isReplay && !this.isVideo;
    this.story = isFought ? takeStory(this.InsLB!) : [];
  }
  override storyOf(round: number) {
    return this.story.filter((step) => step.round === round);
  }

  /** The next stage may begin with a dialogue, so preload it. */
  protected override preloadEnd() {
    super.preloadEnd();
    const underWay = campaign.won + 1;
    preloadTalk(GetLB('maoxian_cp').find(underWay + 1));
  }

  /** Shows the rewards, resources first. */
  override FightRet(
    { thecode, win, res, items, expdetail }: pbQueryFightResultRet,
    { id }: Instance,
  ) {
    if (thecode) return;
    if (!win) return classOf('LayFightFail').getMe().OpenLay(InsMapType.IMT_ZhengZhan, id);
    if (!expdetail) {
      this.CloseRelativeLay(true);
      this.prevFight = true;
      return;
    }
    const rewards = thingsOf([...res, ...items]);
    classOf('LayFightZhengZhan').getMe().showInfo(rewards, id);
  }

  /** Whether the last fight was won without any rewards to show. */
  get prevFight(): boolean {
    return this._prevFight;
  }
  set prevFight(isSo: boolean) {
    if (isSo === this._prevFight) return;
    if (this._prevFight) GlobalRef.s_FunEntry.Turn2Combat();
    this._prevFight = isSo;
  }
}
