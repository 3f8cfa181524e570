/** The page on which the player upgrades the parts of the leader. */

import type { Node } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import { AttrDefine } from '#enmu/role';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { ownsAll } from '#logic/data/owned';
import { AttrUtils } from '#logic/entity/AttrUtils';
import { CardUtils } from '#logic/entity/CardUtils';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { levelsOf, PARTS, remouldAttrs } from '#logic/entity/remould';
import { IntPair } from '#logic/tables/IntPair';
import type { Messages, stDisplayInfo } from '#netData';
import { type Taps, type Views, view } from '#views';
import { free } from '../free';
import { MgrCmn } from '../MgrCmn';
import type { CostHtml } from '../runtime/runtime/CostHtml';
import { PanelIntro } from '../tips/PanelIntro';

const RULES = 200896;
const HEIGHT = 380;
/** Width of the frame around the selected part, in px. */
const FRAME_WIDTH = 10;
/** The leader's id in the data of other players. */
const LEADER_ID = 1;

/**
 * Levels live in LevArr, which only the '1.5' and '2.20' handlers change. The attribute callbacks,
 * canGrow and the page all read them from there, so tapping the upgrade button changes nothing
 * until the server answers.
 */
export class MgrLeaderRemould extends MgrCmn<Views['zhujuegaizao']> {
  override readonly opensWith = FunctionID.FID_ZJGZ;
  override leavesOthers = true;

  /** Levels of all parts. */
  private readonly LevArr = Array<number>(PARTS).fill(0);
  /** The part that the server named last, and the selected one. */
  private NowIndex = 0;
  private NowIdx = 0;

  constructor() {
    super(view('zhujuegaizao'));
  }

  get levs(): readonly number[] {
    return this.LevArr;
  }

  /**
   * Registers two sources of attributes: GetAbi looks at the player's own heroes by id,
   * GetAbiByObj at heroes described by another player's data.
   */
  override MgrInit() {
    CardUtils.bindBounsAttrByID(this.GetAbi, this);
    AttrUtils.bindFuncExt(AttrDefine.OBS_CARD, this.GetAbiByObj, this);
  }
  protected override takes(): Takes {
    return {
      '1.5': () => void this.LevArr.fill(0),
      '2.20': this.sync,
      UIE_URes: this.redraw,
      itemCmdUpdateBagItem: this.redraw,
    };
  }
  private sync({ nowindex, levs }: Messages['2.20']) {
    this.NowIndex = nowindex;
    // A zero in the message leaves the stored level as it is, and entries beyond PARTS are cut
    // off. For example, [3, 0, 5] sets parts 0 and 2 and keeps part 1.
    for (const [part, lev] of levs.slice(0, PARTS).entries()) if (lev) this.LevArr[part] = lev;
    this.redraw();
    this.RpcTo('cardrefresh');
  }

  /** Whether the player can pay for the next level of any part. */
  get canGrow(): boolean {
    // A level is also the index of its row in levelsOf(part). The last row has no successor, so a
    // finished part never counts, whatever the player owns. Otherwise both the item and the
    // resource price must be covered.
    return this.LevArr.some((lev, part) => {
      const levels = levelsOf(part);
      const { costitem, costres } = levels[lev]!;
      return !!levels[lev + 1] && [costitem, costres].every(ownsAll);
    });
  }

  // ---- attributes -------------------------------------------------------------------------------

  GetAbi(hero: number): Attr[] {
    // Any hero but the leader gets an empty list, and so does the leader while the feature is
    // closed.
    const isThere = GlobalRef.s_FOpen.FunOK(FunctionID.FID_ZJGZ);
    return hero === GlobalData.data.LeaderID && isThere ? remouldAttrs(this.LevArr) : [];
  }
  GetAbiByObj(
    hero: { cardonlyid?: number },
    viewed?: { displayInfo?: stDisplayInfo | null },
  ): Attr[] {
    return hero.cardonlyid === LEADER_ID ? remouldAttrs(viewed?.displayInfo?.reforms ?? []) : [];
  }

  // ---- page -------------------------------------------------------------------------------------

  private get boxes(): Node[] {
    const { box0, box1, box2, box3, box4, box5 } = this.uiView!;
    return [box0, box1, box2, box3, box4, box5];
  }

  override Opened() {
    const { boxModel } = this.uiView!;
    // Without this, each opening would add another figure on top of the last one.
    boxModel.destroyChildren();
    const leader = CardUtils.getCard(GlobalData.data.LeaderID);
    if (leader) boxModel.addChild(FeatureUtils.getFigure(leader, HEIGHT));
    // Opening starts at the part the server named last, whereas redraw keeps the part the player
    // has selected.
    this.draw(this.NowIndex);
  }

  private redraw() {
    if (this.isOpen) this.draw(this.NowIdx);
  }

  private draw(part: number) {
    this.NowIdx = part;
    const lay = this.uiView!;
    for (const [at, box] of this.boxes.entries()) {
      const row = levelsOf(at)[this.LevArr[at]!]!;
      // A part at level 0 has a gray icon but is labelled 1, because Math.max(1, 0) is 1. From
      // level 1 on, the label is the real level.
      (box as typeof lay.box0).dataSource = {
        icon: { skin: `ui/remould/${row.pic}.png`, gray: !row.lev },
        lev: `${Math.max(1, row.lev)}`,
      };
    }
    const { x, y } = this.boxes[part]!;
    // The frame starts one frame width above and to the left of the box: a box at (200, 100) puts
    // it at (190, 90).
    lay.imgSelect.pos(x - FRAME_WIDTH, y - FRAME_WIDTH);
    this.drawChosen(part);
  }

  /** Draws the selected part's attributes, the gains of its next level, and the cost. */
  private drawChosen(part: number) {
    const lay = this.uiView!;
    const levels = levelsOf(part);
    const now = levels[this.LevArr[part]!]!;
    // Undefined at the last level, which the code below uses as the sign that the part is
    // finished.
    const next = levels[now.lev + 1];
    lay.Jobtask.text = now.desc;
    // Sorts a copy, because sort works in place and would reorder the attributes in the level's
    // own row.
    lay.listAttr.array = [...now.attr]
      .sort((a, b) => a.type - b.type)
      .map(({ type, value }) => {
        // With 120 now and 150 at the next level, the gain is 30. If there is no next level, or it
        // lacks this type, value is subtracted from itself and the zero gain is shown as an empty
        // string.
        const gain = (next?.attr.find((attr) => attr.type === type)?.value ?? value) - value;
        return {
          icon: AttrKind.GetAttrLabelIcon(type),
          name: AttrKind.GetAttrName(type),
          value: AttrKind.GetAttrShowStr(type, value),
          gain: gain ? `(+${AttrKind.GetAttrShowStr(type, gain)})` : '',
        };
      });
    // Both prices are drawn before every() looks at the results. Joining the calls with && would
    // leave the second price undrawn whenever the first can't be paid.
    const isPaid = [
      drawPrice(lay.boxCost11, now.costitem),
      drawPrice(lay.boxCost12, now.costres),
    ].every(Boolean);
    lay.imgFull.visible = !next;
    lay.boxUp.visible = lay.boxCost.visible = !!next;
    lay.imgTip.visible = !!next && isPaid;
  }

  protected override taps(): Taps<'zhujuegaizao'> {
    return {
      ...free({
        // These numbers must match the order in the boxes getter, since draw uses them as indices
        // for both boxes and levels.
        box0: () => this.draw(0),
        box1: () => this.draw(1),
        box2: () => this.draw(2),
        box3: () => this.draw(3),
        box4: () => this.draw(4),
        box5: () => this.draw(5),
      }),
      btnUP: this.raise,
      btntip: () => PanelIntro.getMe().showDesc(RULES),
    };
  }
  private raise() {
    this.send2svr('2.7', { thequerytype: QueryType.QT_Reform, parm1: this.NowIdx });
  }
}

/** Returns false if the player can't pay. */
function drawPrice(box: CostHtml, price: string): boolean {
  // Only the first pair of the price is shown; if parsing yields none, showPrice receives
  // undefined for both numbers.
  const [pair] = IntPair.parseToArray(price);
  return box.showPrice(pair?.first, pair?.second, '#151515');
}
