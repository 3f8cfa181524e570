/** Preparation for a stage of the gem dungeon: allowed heroes and first reward. */

import { handler } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GemOpDef, MAX_STARS, type Stage } from '#logic/entity/gemDungeon';
import { thingsOf } from '#logic/entity/ItemTool';
import { recommendedPower } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipMsg } from '../../tips/TipMsg';
import { TipsCmn } from '../../tips/TipsCmn';
import { MgrGemFormation } from './MgrGemFormation';

/** Codes with which the server refuses a fight. */
const HAS_ALL_STARS = 4;
const ENOUGH_FOR_TODAY = 5;

/**
 * Opened by GemCell with the tapped stage, which then serves as m_Data for the drawing, for the
 * check and for the fight.
 */
export class LayGemChallenge extends TipsCmn<Views['gemChallenge'], Stage> {
  constructor() {
    super(view('gemChallenge'));
  }

  protected override taps(): Taps<'gemChallenge'> {
    return { btnChlg: this.chooseHeroes };
  }

  override Draw() {
    const { index, pass, recCP, firstRwd, showCon1, showCon2 } = this.m_Data!;
    const { s_GemIns: dungeon } = GlobalRef;
    const lay = this.uiView!;
    const stars = dungeon.starsOf(index);
    // Stage numbers start at 1 and the six pictures repeat: stage 8 gives (8 - 1) % 6 = 1, so
    // stone1.
    lay.imgStone.skin = `ui/dungeons/stone${(index - 1) % 6}.png`;
    [lay.star0, lay.star1, lay.star2].forEach((star, at) => {
      star.gray = at >= stars;
    });
    lay.labStageName.text = `通关第${pass}关`;
    lay.labRecCp.text = recommendedPower(recCP);
    lay.htmlDesc.innerHTML =
      [showCon1, showCon2].filter(Boolean).join('　　') || '没有要求，随意上阵';
    lay.labLeft.text = dungeon.triesText;
    const goods = thingsOf(firstRwd);
    // Each cell takes 140 pixels with its gap, and the last gap of 16 is dropped: 3 goods make
    // 404.
    lay.listRwd.width = goods.length * 140 - 16;
    lay.listRwd.array = goods;
    // Stars show that the stage has been won, so its first reward is faded.
    lay.listRwd.alpha = stars ? 0.5 : 1;
  }

  /** Why the server would refuse a fight, so that nobody chooses heroes for nothing; 0 if it won't. */
  private get refusal(): number {
    const { s_GemIns: dungeon } = GlobalRef;
    const { index } = this.m_Data!;
    if (dungeon.starsOf(index) === MAX_STARS) return HAS_ALL_STARS;
    // The daily limit counts first wins only, so it blocks just the next stage. Earlier ones can
    // still be fought again for missing stars.
    return index === dungeon.curIns && !dungeon.LeftCnt ? ENOUGH_FOR_TODAY : 0;
  }

  /** The fight starts when the line-up is saved. */
  private chooseHeroes() {
    if (this.refusal) return TipMsg.StrErr('13.16', this.refusal);
    const stage = this.m_Data!;
    // Must be set before the formation opens, because MgrGemFormation reads the stage's conditions
    // from there.
    GlobalRef.s_GemIns.data = stage;
    this.TurnOff();
    const kind = CardFormatDefine.CardFormatDefine_TEMP_GEM;
    MgrGemFormation.getMe().Open(kind, handler(this, this.fight, [stage]), true);
  }
  private fight({ index }: Stage) {
    this.send2svr('13.15', { opttype: GemOpDef.GOP_Fight, param1: index });
  }
}
