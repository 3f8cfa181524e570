/** The war god's mountain, which leads to all his modes. */

import { classOf } from '#classes';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { StageMgr } from '../StageMgr';
import { PanelIntro } from '../tips/PanelIntro';
import { LayCYBoss } from './LayCYBoss';

const RULES = 200511;
const POINTS_SHOP = 8;
/** The clickable area extends a little below the pictures. */
const BELOW = 40;

/** The function behind each picture. */
const places = { imgWorship: 132, imgBattle: 133, imgBoss: 88, imgRank: 33 } as const;
type Place = keyof typeof places;

const boardOf = (isLit: boolean) => `ui/warGod/board${isLit ? '_lit' : ''}.png`;

/**
 * Everything on the page is wired once in InitLay; drawStage then refreshes what depends on the
 * season, at each opening and whenever it is called while the page is open.
 */
export class MgrKFEntry extends MgrCmn<Views['kuafuzhucheng0']> {
  override readonly opensWith = FunctionID.FID_WGOD;
  constructor() {
    super(view('kuafuzhucheng0'));
  }
  override InitLay() {
    const lay = this.uiView!;
    // Object.entries types its keys as plain strings, so the cast restores the names. The place
    // imgBoss, for example, listens on the field imgBoss1 and performs action 88.
    for (const [place, action] of Object.entries(places) as [Place, number][]) {
      const picture = lay[`${place}1`];
      // The area starts at the picture's own corner, so a picture 100 high reacts down to 140.
      picture.hitArea = { x: 0, y: 0, width: picture.width, height: picture.height + BELOW };
      picture.on('press', this, this.light, [place, true]);
      picture.on('out', this, this.light, [place, false]);
      // Both out and release put the light off, because a pointer can slide away before it is
      // lifted.
      picture.on('release', this, this.light, [place, false]);
      picture.on('click', this, () => GameAction.doAction(action));
    }
    const { s_WSjisi, s_KF_GodFight, s_KingRoad } = GlobalRef;
    StageMgr.GetMe().leadsTo(this, s_WSjisi, s_KF_GodFight, LayCYBoss.getMe(), s_KingRoad);
    // Mgrwsjisi.ChkRD switches this same dot. The dot imgTipPractice is not bound here, as
    // drawStage sets it from isBetting.
    RedDotBinder.DBind(lay.imgTipWorship, RedEm.RedEm_Mobai1);
    RedDotBinder.DBind(lay.imgTipBoss, RedEm.RedEm_WarBoss);
    RedDotBinder.DBind(lay.imgTipKing, RedEm.RedEm_12);
  }
  override Opened() {
    this.drawStage();
  }
  /** Shows the current stage of the season. */
  drawStage() {
    if (!this.isOpen) return;
    const { boxDoing, labDoing, imgTipPractice } = this.uiView!;
    const { period, isBetting } = GlobalRef.s_KF_GodFight;
    // A period without a row in the table gives undefined, which hides the box and empties its
    // label.
    const stage = GetLB('godfightsaicheng_cp').find(period);
    boxDoing.visible = !!stage;
    labDoing.text = stage?.name ?? '';
    imgTipPractice.visible = isBetting;
  }
  /**
   * The pointer is watched on imgBoss1, but the skin that changes is that of imgBoss.
   */
  private light(place: Place, isLit: boolean) {
    this.uiView![place].skin = boardOf(isLit);
  }

  protected override taps(): Taps<'kuafuzhucheng0'> {
    return {
      btnTop: () => classOf('LayCYTop').getMe().TurnOn(),
      btnShop: () => GlobalRef.s_ShopMgr.OpenType(1, POINTS_SHOP),
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
    };
  }
}
